namespace Toybox.Examples;

/// <summary>
/// Example scene with a figure and a dog in a meadow. The figure walks to wherever the player taps the ground, and the dog watches the
/// figure.
/// </summary>
sealed class Clearing : SubScene
{
    protected override void Build()
    {
        // Moves the camera closer than usual, so that the faces are recognisable.
        LookFrom(new(0, 4.2f, -16), new(0, 3.2f, 3));
        Add(new LandBackdrop(Pattern.Grass(), Skyline.Trees()));
        var noor = Add(Toy.Person(Characters.Noor), yaw: FacingCamera).Add<Playmate>();
        Find("Floor")!.Add<PlaymateCaller>().playmate = noor;
        Add(Toy.AnimalFigure("dog"), new(2.4f, 0, 1.2f), yaw: 200).Require<ProceduralAnimation>().LookTarget = noor.Transform;
        Scatter(Toy.Flower(), sound: "sfx_flower", scale: 1, (-3.4f, 4), (5.4f, 6.2f), (-5.6f, .6f), (5.6f, 1), (1.4f, 7.5f));
    }
}
