namespace Mobbi.NumberTrain;

/// <summary>Builds the large balloon in the shape of the number 10, which appears after the last round at the numbers station.</summary>
static class BigBalloonSetup
{
    /// <summary>Adds the balloon above the numbers station, initially inactive.</summary>
    /// <param name="bubbles">Emitter for the bubbles behind the deflating balloon.</param>
    public static void AddBigBalloon(this Scene scene, NumbersStation numbers, BubbleSquirter bubbles)
    {
        var sceneObject = scene.Add("Ten", numbers.Transform.Position + new Vector3(.3f, 3.2f, -2.2f));
        var visual = scene.Add(Toy.NumberBalloon(number: 10, Palette.Honey), new(0, -1.6f, 0), yaw: 180, scale: 2, sceneObject.Transform);
        visual.DisableColliders();
        sceneObject.AddTouchArea(new(2.2f, 1.9f, .6f), new(0, .4f, 0));
        numbers.bigBalloon = sceneObject.Add<BigBalloon>(balloon =>
        {
            balloon.bubbles = bubbles;
            balloon.aSource = sceneObject.AddSoundLoop(TrainSounds.Book.GetClip("squeal_loop"));
            balloon.deflateClips = [TrainSounds.Book.GetClip("squeal"), Sound.GetClip("checkup_raspberry")];
            balloon.touchArea = sceneObject.Require<Collider>();
            balloon.modelRenderer = visual.Require<Renderer>();
        });
        sceneObject.IsActive = false;
    }
}
