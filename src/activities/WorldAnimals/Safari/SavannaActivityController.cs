namespace Mobbi.WorldAnimals;

/// <summary>
/// Component that provides references to the animals at the water hole, and makes them watch an animal or figure that the player drags.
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

    /// <summary>Makes all other animals look at an animal or figure. Called when the player starts to drag it.</summary>
    public void MakeOthersWatch(Animal draggedAnimal)
    {
        foreach (var animal in Animals)
            if (animal != draggedAnimal) animal.ObjectOfInterest = draggedAnimal.Transform;
    }

    /// <summary>Makes all other animals look around again. Called after a drag.</summary>
    /// <param name="except">Animal or figure that was dragged.</param>
    public void MakeOthersLookAround(Animal except)
    {
        foreach (var animal in Animals)
            if (animal != except) animal.LookAround();
    }

    protected override void OnCreated() => instances.Add(this);

    protected override void OnDestroyed() => instances.Remove(this);
}
