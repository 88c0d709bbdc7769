namespace Mobbi.NumberTrain;

/// <summary>One cake after the other, each of another kind.</summary>
public sealed class Cake : CelebrationProp
{
    public Model[] alternatingMeshes = [];

    public ModelRenderer cakeMeshFilter = null!;

    public SoundClip[] appearClips = [];
    public SoundClip[] dropClips = [];

    /// <summary>How many there have been.</summary>
    public int counter;

    /// <summary>Hops on its plate.</summary>
    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        if (pointer != touchEventData) return;
        Transform.Wobble();
        Sound(dropClips);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        cakeMeshFilter.Model = alternatingMeshes[counter % alternatingMeshes.Length];
        Sound(appearClips);
        // It falls onto its plate.
        var plate = Transform.Position;
        Over(.5f, progress => Transform.Position = plate.Add(y: 1 - Easing.Bounce.Out(progress)),
            () => Sound(dropClips), () => !IsDragged && PreviousHolder is null);
    }

    // Those that are there from the beginning come while the child is elsewhere.
    static void Sound(SoundClip[] clips)
    {
        if (Train.Instance.TargetStation is CelebrationStation) Train.Instance.PlayClip(Chance.Pick(clips));
    }
}
