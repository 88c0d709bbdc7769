namespace Mobbi.NumberTrain;

/// <summary>Cake that the player can give to a rider, who eats it. New cakes cycle through several 3D models.</summary>
public sealed class Cake : CelebrationProp
{
    /// <summary>3D models that new cakes cycle through.</summary>
    public Model[] alternatingMeshes = [];

    public ModelRenderer cakeMeshFilter = null!;

    /// <summary>Sounds of a cake appearing, picked at random.</summary>
    public SoundClip[] appearClips = [];

    /// <summary>Sounds of a cake landing on its plate or being touched, picked at random.</summary>
    public SoundClip[] dropClips = [];

    /// <summary>Zero-based number of the cake, counted since the start of the party. Determines its 3D model.</summary>
    public int counter;

    /// <summary>Makes the cake wobble when the player touches it.</summary>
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
