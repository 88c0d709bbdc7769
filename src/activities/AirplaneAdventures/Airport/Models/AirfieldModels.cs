using static Mobbi.AirplaneAdventures.SceneBuilding;

namespace Mobbi.AirplaneAdventures;

/// <summary>3D models of the runway markings and the windsock at the airport.</summary>
static class AirfieldModels
{
    public static readonly Toy RunwayMarks = CreateProp("Runway marks", mesh =>
    {
        mesh.Paint = Palette.Milk.WithGloss(.1f);
        for (int i = -9; i <= 9; i++) mesh.AddStandingBox(i * 5, 0, 0, new(2.6f, .04f, .5f), edgeRadius: .02f, steps: 1);
    }, collisionShapes: []);

    public static readonly Toy WindsockPole = CreateProp("Windsock", mesh => mesh.SetPaint(Palette.Milk)
        .AddTube(radius: .12f, segments: 8, default, new(0, 5, 0)), [CollisionShape.Box(new(4, 5, 1), new(-1.2f, 3.4f, 0))]);

    /// <summary>3D model of a windsock without its pole. The pivot is at the open end, and the sock extends along the y axis.</summary>
    public static readonly Model Windsock = Model.Create(mesh =>
    {
        const float StripeHeight = .55f;
        for (int i = 0; i < 5; i++)
        {
            float taper = i * .07f;
            mesh.SetPaint((i % 2 == 0 ? Palette.Poppy : Palette.Milk).WithGloss(.1f));
            mesh.AddRevolved(new Vector3(0, i * StripeHeight, 0), segments: 14, edgeRadius: .02f, new(0, 0), new(.55f - taper, 0),
                new(.48f - taper, StripeHeight), new(0, StripeHeight));
        }
    });
}
