namespace Toybox.Examples;

/// <summary>A playmate and a dog on a meadow: touch the ground, and one comes, while the other looks after her.</summary>
sealed class Clearing : SubScene
{
    protected override void Build()
    {
        // Nearer than usual, for this is about faces.
        LookFrom(new(0, 4.2f, -16), new(0, 3.2f, 3));
        Add(new LandBackdrop(Pattern.Grass(), Skyline.Trees()));
        var noor = Add(Toy.Person(Characters.Noor), yaw: FacingCamera).Add<Playmate>();
        Find("Floor")!.Add<Lawn>().playmate = noor;
        Add(Toy.AnimalFigure("dog"), new(2.4f, 0, 1.2f), yaw: 200).Require<ProceduralAnimation>().LookTarget = noor.Transform;
        Scatter(Toy.Flower(), "sfx_flower", 1, (-3.4f, 4), (5.4f, 6.2f), (-5.6f, .6f), (5.6f, 1), (1.4f, 7.5f));
    }
}
