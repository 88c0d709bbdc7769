namespace Mobbi.NumberTrain;

/// <summary>Cake that the player can give to a rider, who eats it. Each new cake has a different model.</summary>
public sealed class Cake : CelebrationProp
{
    /// <summary>Models that the cakes take in turn.</summary>
    public Model[] alternatingMeshes = [];

    public ModelRenderer cakeMeshFilter = null!;

    /// <summary>Sounds of a new cake. A random one is played.</summary>
    public SoundClip[] appearClips = [];

    /// <summary>Sounds of the cake landing on its plate. A random one is played.</summary>
    public SoundClip[] dropClips = [];

    /// <summary>Index of the cake, which determines its model.</summary>
    public int counter;

    /// <summary>Makes the cake wobble.</summary>
    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        if (pointer != touchEventData) return;
        Transform.Wobble();
        PlayRandomClip(dropClips);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        cakeMeshFilter.Model = alternatingMeshes[counter % alternatingMeshes.Length];
        PlayRandomClip(appearClips);
        FallOntoPlate();
    }

    // Stops early if the cake is taken while it is still falling.
    void FallOntoPlate()
    {
        var platePosition = Transform.Position;
        Over(.5f, progress => Transform.Position = platePosition.Add(y: 1 - Easing.Bounce.Out(progress)),
            onComplete: () => PlayRandomClip(dropClips), asLongAs: () => !IsDragged && PreviousHolder is null);
    }

    // The first cakes appear while the player is still at another station. They must not be heard there.
    static void PlayRandomClip(SoundClip[] clips)
    {
        if (Train.Instance.TargetStation is CelebrationStation) Train.Instance.PlayClip(Chance.Pick(clips));
    }
}
