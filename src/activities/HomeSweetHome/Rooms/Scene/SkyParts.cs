namespace Mobbi.HomeSweetHome;

/// <summary>Builds the bird and the clouds in the sky around the tall house.</summary>
static class SkyParts
{
    const float BirdHeight = 4.4f * Storey.Height;

    static readonly AnimatorController birdController = FigureControllers.Quadruped.With("Bird of the roof",
        AnimatorState.WhenTriggered("Bounce", AnimalGaits.Hop),
        AnimatorState.WhenTriggered("TapReact", AnimalClips.Calling),
        AnimatorState.While("IsFlying", AnimalFlightClips.Flying) with { BlendSeconds = .2f });

    public static Bird_ROOM AddBird(this SubScene scene)
    {
        var toy = scene.Add(Toy.AnimalFigure("toucan"), new(-6, BirdHeight, .6f), SubScene.FacingCamera, scale: 1.3f);
        toy.Require<Animator>().Controller = birdController;
        Storey.AddTapInput(toy);
        return toy.Add<Bird_ROOM>(bird =>
        {
            bird.animator = toy.Require<Animator>();
            bird.skyTransform = scene.AddMarker("Bird sky position", new(-7, BirdHeight, .6f));
        });
    }

    public static void AddClouds(this SubScene scene)
    {
        foreach (var (x, y) in new[] { (-4.2f, 3.3f), (4.4f, 2.7f) })
            scene.Add(Toy.Cloud(), new(x, y, 7), scale: .55f).AddTapResponse(sound: "sfx_default_cloud_puff");
    }
}
