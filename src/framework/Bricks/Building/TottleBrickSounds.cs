using Mobbi.AttachPoints;

namespace Mobbi;

/// <summary>Plays the sounds of a small figure when it is attached to a building or detached from it.</summary>
sealed class TottleBrickSounds(TottleBrick tottleBrick)
{
    /// <summary>Time after a figure leaves an attach point during which it can be attached again without a sound, in seconds.</summary>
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
