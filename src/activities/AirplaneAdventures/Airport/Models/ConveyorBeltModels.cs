using static Mobbi.AirplaneAdventures.SceneBuilding;

namespace Mobbi.AirplaneAdventures;

/// <summary>3D models of the airport terminal's conveyor belt, which runs along the x axis.</summary>
static class ConveyorBeltModels
{
    public const float Length = 11;
    public const float Width = 2.3f;
    public const float SlatSpacing = 1.1f;

    public static readonly Toy Frame = CreateProp("Walkway", mesh =>
    {
        mesh.SetPaint(Palette.Night.Mix(Palette.Ocean, .35f).WithGloss(.2f))
            .AddStandingBox(new(Length, .08f, Width), edgeRadius: .03f, steps: 1);
        // Kerbs along both sides, and a landing at each end.
        mesh.SetPaint(Palette.Honey).ForBothSides(Width / 2,
            z => mesh.AddStandingBox(0, 0, z, new(Length + 1, .22f, .26f), edgeRadius: .1f));
        mesh.SetPaint(Palette.Milk.Mix(Palette.Night, .15f)).ForBothSides(Length / 2,
            x => mesh.AddStandingBox(x, 0, 0, new(1.4f, .16f, Width), edgeRadius: .06f, steps: 1));
        // The belt has lamps instead of handrails, so that visitors can step on from any side.
        for (int i = -5; i <= 5; i++)
            mesh.SetPaint((i % 2 == 0 ? Palette.Poppy : Palette.Milk).Unlit())
                .ForBothSides(Width / 2, z => mesh.AddSphere(new(i * SlatSpacing, .2f, z), radius: .13f, detail: 3));
    }, collisionShapes: []);

    public static readonly Model Slats = Model.Create(mesh =>
    {
        mesh.Paint = Palette.Sky.WithGloss(.2f);
        for (float x = -Length / 2; x < Length / 2 - .5f; x += SlatSpacing)
            mesh.AddStandingBox(x, .02f, 0, new(.4f, .09f, Width - .5f), edgeRadius: .04f, steps: 1);
    });
}
