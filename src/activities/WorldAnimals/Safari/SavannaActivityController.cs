namespace Mobbi.WorldAnimals;

/// <summary>
/// Provides references to the characters at the water hole, and makes the animals watch a character that the player drags.
/// </summary>
public sealed class SavannaActivityController : Component
{
    static readonly WorldSingleton<SavannaActivityController> instances = new();

    public GiraffeAdult adultGiraffe = null!;
    public GiraffeCalf babyGiraffe = null!;
    public Lion adultLion = null!;
    public LionCub lionCub = null!;
    public YorraThePhotographer yorraThePhotographer = null!;

    public static SavannaActivityController? Instance => instances.Current;

    IEnumerable<Animal> Animals => [adultGiraffe, babyGiraffe, adultLion, lionCub];

    public void OnTransitionAway() => CameraEffects.Instance.AliveOrNull()?.ResetCamera();

    /// <summary>Makes all other animals look at a character when the player starts dragging it.</summary>
    public void MakeOthersWatch(Animal draggedAnimal)
    {
        foreach (var animal in Animals)
            if (animal != draggedAnimal) animal.ObjectOfInterest = draggedAnimal.Transform;
    }

    /// <summary>Makes all other animals look around again after a drag.</summary>
    /// <param name="except">Character that was dragged.</param>
    public void MakeOthersLookAround(Animal except)
    {
        foreach (var animal in Animals)
            if (animal != except) animal.LookAround();
    }

    protected override void OnCreated() => instances.Add(this);

    protected override void OnDestroyed() => instances.Remove(this);
}
