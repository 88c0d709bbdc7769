using Mobbi.AttachPoints;

namespace Mobbi;

/// <summary>Plays a figure's sounds for being attached to and detached from a building.</summary>
sealed class TottleBrickSounds(TottleBrick tottleBrick)
{
    /// <summary>Time after a figure is detached during which reattaching it plays no sound, in seconds.</summary>
    const float AttachSoundCooldown = .2f;

    double detachTime = double.NegativeInfinity;

    static BrickBuilding? Building => BrickBuilding.Instance.AliveOrNull();

    public void HandleAttached(IAttachable figure, AttachPoint point)
    {
        if (Time.Now - detachTime > AttachSoundCooldown && tottleBrick.Seat is not null) Building?.PlayClickedAudio(tottleBrick.Transform);
    }

    public void HandleDetached(IAttachable figure, AttachPoint point)
    {
        if (Building is not { } building || !building.TottleAttachPoints.Contains(point)) return;
        detachTime = Time.Now;
        building.PlayUnclickedAudio(tottleBrick.Transform);
    }
}
