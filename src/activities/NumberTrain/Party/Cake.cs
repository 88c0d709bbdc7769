namespace Mobbi.NumberTrain;

/// <summary>Component for a cake that the player can give to a rider, who eats it. New cakes cycle through several models.</summary>
public sealed class Cake : CelebrationProp
{
    /// <summary>3D models of cakes, which are used in turn for new cakes.</summary>
    public Model[] alternatingMeshes = [];

    public ModelRenderer cakeMeshFilter = null!;

    /// <summary>Sounds that are played when a cake spawns, chosen at random.</summary>
    public SoundClip[] appearClips = [];

    /// <summary>Sounds that are played when a cake lands on its plate, chosen at random.</summary>
    public SoundClip[] dropClips = [];

    /// <summary>Number of the cake, counted from the first cake of the party. Determines its model.</summary>
    public int counter;

    /// <summary>Called when the player touches the cake: makes it wobble.</summary>
    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        if (pointer != touchEventData) return;
        Transform.Wobble();
        PlayRandomClipAtCelebration(dropClips);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        cakeMeshFilter.Model = alternatingMeshes[counter % alternatingMeshes.Length];
        PlayRandomClipAtCelebration(appearClips);
        FallOntoPlate();
    }

    // Makes the cake fall onto its plate. The fall ends early if the player takes the cake in mid-air.
    void FallOntoPlate()
    {
        var platePosition = Transform.Position;
        Over(.5f, progress => Transform.Position = platePosition.Add(y: 1 - Easing.Bounce.Out(progress)),
            onComplete: () => PlayRandomClipAtCelebration(dropClips), asLongAs: () => !IsHeld && Holder is null);
    }

    // Plays a random clip, but not while the player is at another station, where the first cakes appear unheard.
    static void PlayRandomClipAtCelebration(SoundClip[] clips)
    {
        if (Train.Instance.TargetStation is CelebrationStation) Train.Instance.PlayClip(GameRandom.Pick(clips));
    }
}
