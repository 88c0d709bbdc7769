using static Mobbi.TrainSetGo.Audio_TrainSetGo;
using static Mobbi.TrainSetGo.TottleReactionsIncidental_TSG;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Adds a footbridge with rainbow-coloured stairs and waving people. It crosses the track at an angle, so that its side is visible.
/// </summary>
static class Footbridge
{
    const int StairCount = 10;

    const float SlantAngle = -28;
    const float HalfLength = 5.6f;
    const float Width = 2.2f;
    const float DeckHeight = WaysideGround.Headroom + .45f;
    const float StepDepth = .62f;
    const float StepHeight = DeckHeight / (StairCount + 1);
    const float RailHeight = 1;

    // X coordinate of the foot of the bridge's stairs.
    const float StairsEnd = HalfLength + (StairCount - .5f) * StepDepth;

    static readonly Colour[] rainbow = [Palette.Poppy, Palette.Carrot, Palette.Honey, Palette.Lime, Palette.Sky];

    public static void Build(WaysideGround ground)
    {
        ground.Object.AddPart("Bridge", bridge, angles: new(0, SlantAngle, 0));
        ground.AddOverhang(4);
        AddVisitors(ground);
        ground.AddTrigger(radius: 13, riderAnimation: TottleAnimations.Celebrate_Train);
        ground.AddTrigger(radius: 6, sound: SFX.tsg_incidental_bridge_under);
        for (int i = 0; i < rainbow.Length; i++)
            ground.AddTappableToy(Toy.Flower(rainbow[i]), new(-2 + i * 1.2f, 0, -7.4f + i % 2 * .7f));
    }

    // Adds the figures with balloons who stand on the footbridge.
    static void AddVisitors(WaysideGround ground)
    {
        (Appearance Appearance, float X)[] visitors =
            [(Characters.Mei, -3), (Characters.Grandfather, -.8f), (Characters.Leo, 1.4f), (Characters.Noor, 3.2f)];
        ground.AddTappableToy(Toy.Balloons(), GetDeckPosition(4.6f), scale: .8f);
        foreach (var (appearance, x) in visitors) ground.AddTappableToy(Toy.Person(appearance), GetDeckPosition(x), yaw: 180 + 4 * x);
    }

    static Vector3 GetDeckPosition(float x) => Vector3.Transform(new Vector3(x, DeckHeight, 0), Angle.Euler(0, SlantAngle, 0));

    static readonly Model bridge = Model.Create(static mesh =>
    {
        Vector3 deckSize = new(2 * HalfLength, DeckHeight - WaysideGround.Headroom, Width + .3f);
        mesh.SetPaint(Palette.Ocean).AddStandingBox(0, WaysideGround.Headroom, 0, deckSize, edgeRadius: .14f);
        foreach (float yaw in (float[])[0, 180])
            using (mesh.PushTransform(0, 0, 0, yaw)) DrawHalf(mesh);
    });

    // Adds one half of the footbridge to the mesh, from its middle to the foot of the stairs, without the deck.
    static void DrawHalf(MeshBuilder mesh)
    {
        DrawStairs(mesh);
        mesh.ForBothSides(Width / 2, z =>
        {
            using var _ = mesh.PushTransform(0, 0, z);
            DrawPillar(mesh);
            DrawRailing(mesh);
        });
    }

    static void DrawStairs(MeshBuilder mesh)
    {
        Vector3 stepSize = new(StepDepth + .35f, StepHeight, Width + .2f);
        for (int i = 0; i < StairCount; i++)
        {
            mesh.SetPaint(rainbow[i % rainbow.Length]);
            mesh.AddStandingBox(GetStepX(i), GetStepBottom(i), 0, stepSize, edgeRadius: .1f);
        }
    }

    static float GetStepX(int step) => HalfLength + (step + .5f) * StepDepth;

    static float GetStepTop(int step) => DeckHeight - (step + 1) * StepHeight;

    static float GetStepBottom(int step) => DeckHeight - (step + 2) * StepHeight;

    // Adds a pillar of the footbridge to the mesh, with the beam that carries the stairs and the foot of the pillar.
    static void DrawPillar(MeshBuilder mesh)
    {
        const float X = HalfLength - .3f;
        mesh.SetPaint(Palette.Ocean).AddStandingBox(X, 0, 0, new(.55f, WaysideGround.Headroom + .1f, .55f), edgeRadius: .14f);
        mesh.AddTube(radius: .2f, segments: 8, new(X, GetStepBottom(0), 0), new(StairsEnd - StepDepth, .1f, 0));
        mesh.SetPaint(Palette.Milk).AddStandingBox(X, 0, 0, new(.95f, .6f, .95f), edgeRadius: .16f);
    }

    // Adds the geometry of a handrail of the footbridge on posts, along the deck and down the stairs.
    static void DrawRailing(MeshBuilder mesh)
    {
        const int DeckPostCount = 5;
        Vector3 postSize = new(.16f, RailHeight, .16f);
        Vector3 topOfStairs = new(HalfLength, DeckHeight + RailHeight, 0);
        mesh.SetPaint(Palette.Milk);
        for (int i = 0; i < DeckPostCount; i++)
        {
            float x = (i + .5f) * HalfLength / (DeckPostCount - .5f);
            mesh.AddStandingBox(x, DeckHeight, 0, postSize, edgeRadius: .05f, steps: 1);
        }
        for (int i = 1; i < StairCount; i += 2)
            mesh.AddStandingBox(GetStepX(i), GetStepTop(i), 0, postSize, edgeRadius: .05f, steps: 1);
        mesh.SetPaint(Palette.Poppy).AddTube(radius: .13f, segments: 8, new(0, DeckHeight + RailHeight, 0), topOfStairs);
        mesh.AddTube(radius: .13f, segments: 8, topOfStairs, new(StairsEnd, StepHeight + RailHeight, 0));
    }
}
