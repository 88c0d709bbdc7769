namespace Mobbi.CreativeBuilding;

/// <summary>Whoever is about is happy when a model is finished, and the model itself calls out.</summary>
public sealed class CharacterCelebration : Component
{
    /// <summary>Units to the side from which they see it.</summary>
    const float SightDistance = 9;

    public FreeBuildController controller = null!;

    public List<Animal> guests = [];

    /// <summary>Looks at something and cheers, unless a finger carries it.</summary>
    public static void CheerAt(Animal guest, Transform about)
    {
        if (!guest.IsAlive() || guest.IsDragged) return;
        guest.SetTemporaryObjectOfInterest(about, 4, overrideCurrent: true);
        guest.animator?.SetTrigger(guest is Human ? "Celebrate" : "Happy");
    }

    protected override void OnCreated() => controller.OnComplete += Cheer;

    protected override void OnDestroyed() => controller.OnComplete -= Cheer;

    void Cheer()
    {
        var model = controller.buildBlueprints[controller.CurrentLevel - 1];
        After(.5f, () => model.Object.GetAllBelow<Trophy>().ForEach(static trophy => trophy.Cheer(trophy.Transform.Position)));
        foreach (var guest in guests)
            if (guest.IsAlive() && MathF.Abs(guest.Transform.Position.X - model.Transform.Position.X) <= SightDistance)
                CheerAt(guest, model.Transform);
    }
}
