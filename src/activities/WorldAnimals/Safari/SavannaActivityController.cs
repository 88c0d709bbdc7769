namespace Mobbi.WorldAnimals;

/// <summary>Knows who lives at the water hole. Whoever is carried about is watched by all the others.</summary>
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

    public void OnTransitionAway() => CameraEffects.Instance.OrNull()?.ResetCamera();

    /// <summary>The animals follow somebody with their eyes until they are told to look around again.</summary>
    public void AllWatch(Animal one)
    {
        foreach (var animal in Animals)
            if (animal != one) animal.ObjectOfInterest = one.Transform;
    }

    /// <summary>Somebody has been put down.</summary>
    public void AllLookAround(Animal except)
    {
        foreach (var animal in Animals)
            if (animal != except) animal.LookAround();
    }

    protected override void OnCreated() => instances.Add(this);

    protected override void OnDestroyed() => instances.Remove(this);
}
