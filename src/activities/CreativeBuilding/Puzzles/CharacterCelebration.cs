namespace Mobbi.CreativeBuilding;

/// <summary>Component that makes a finished brick model and the characters around it cheer.</summary>
public sealed class CharacterCelebration : Component
{
    /// <summary>Maximum horizontal distance from the finished model at which a character cheers, in units.</summary>
    const float SightDistance = 9;

    public FreeBuildController controller = null!;

    /// <summary>Characters on all open pages of the puzzle book.</summary>
    public List<Animal> characters = [];

    /// <summary>Makes a character look at an object and cheer. Has no effect while the player is dragging the character.</summary>
    public static void CheerAt(Animal guest, Transform target)
    {
        if (!guest.IsAlive() || guest.IsDragged) return;
        guest.SetTemporaryObjectOfInterest(target, timeOut: 4, overrideCurrent: true);
        guest.animator?.SetTrigger(guest is Human ? "Celebrate" : "Happy");
    }

    protected override void OnCreated() => controller.OnComplete += MakeGuestsCheer;

    protected override void OnDestroyed() => controller.OnComplete -= MakeGuestsCheer;

    void MakeGuestsCheer()
    {
        var model = controller.buildBlueprints[controller.CurrentLevel - 1];
        After(.5f, () => model.Object.GetAllInChildren<Trophy>().ForEach(static trophy => trophy.Cheer(trophy.Transform.Position)));
        foreach (var guest in characters)
        {
            if (!guest.IsAlive()) continue;
            float distance = MathF.Abs(guest.Transform.Position.X - model.Transform.Position.X);
            if (distance <= SightDistance) CheerAt(guest, model.Transform);
        }
    }
}
