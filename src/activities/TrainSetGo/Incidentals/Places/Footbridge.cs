using static Mobbi.TrainSetGo.Audio_TrainSetGo;
using static Mobbi.TrainSetGo.TottleReactionsIncidental_TSG;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Builds a footbridge with rainbow-coloured stairs, from which figures wave. It crosses the track at an angle, so that its side is
/// visible.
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

    static readonly Colour[] rainbow = [Palette.Poppy, Palette.Carrot, Palette.Honey, Palette.Lime, Palette.Sky];

    public static void Build(WaysideGround ground)
    {
        ground.Object.AddPart("Bridge", bridge, angles: new(0, SlantAngle, 0));
        ground.AddOverhang(4);
        ground.AddGreeter(Toy.Balloons(), GetDeckPosition(4.6f), scale: .8f);
        (Appearance Appearance, float X)[] visitors =
            [(Characters.Mei, -3), (Characters.Grandfather, -.8f), (Characters.Leo, 1.4f), (Characters.Noor, 3.2f)];
        foreach (var (appearance, x) in visitors) ground.AddGreeter(Toy.Person(appearance), GetDeckPosition(x), 180 + 4 * x);
        ground.AddTrigger(radius: 13, riders: TottleAnimations.Celebrate_Train);
        ground.AddTrigger(radius: 6, sound: SFX.tsg_incidental_bridge_under);
        for (int i = 0; i < rainbow.Length; i++) ground.AddGreeter(Toy.Flower(rainbow[i]), new(-2 + i * 1.2f, 0, -7.4f + i % 2 * .7f));
    }

    static Vector3 GetDeckPosition(float x) => Vector3.Transform(new Vector3(x, DeckHeight, 0), Angle.Euler(0, SlantAngle, 0));

    static readonly Model bridge = Model.Create(mesh =>
    {
        mesh.SetPaint(Palette.Ocean).AddStandingBox(0, WaysideGround.Headroom, 0,
            new(2 * HalfLength, DeckHeight - WaysideGround.Headroom, Width + .3f), .14f);
        foreach (float yaw in (float[])[0, 180])
            using (mesh.PushTransform(0, 0, 0, yaw))
            {
                for (int i = 0; i < StairCount; i++)
                    mesh.SetPaint(rainbow[i % rainbow.Length]).AddStandingBox(HalfLength + (i + .5f) * StepDepth,
                        DeckHeight - (i + 2) * StepHeight, 0, new(StepDepth + .35f, StepHeight, Width + .2f), .1f);
                mesh.ForBothSides(Width / 2, z =>
                {
                    using (mesh.PushTransform(0, 0, z)) AddSide(mesh);
                });
            }
    });

    // Adds one half of the bridge's side, from the middle to the foot of the stairs: a pillar, and a handrail on posts.
    static void AddSide(MeshBuilder mesh)
    {
        const float RailHeight = 1;
        const float StairsEnd = HalfLength + (StairCount - .5f) * StepDepth;
        mesh.SetPaint(Palette.Ocean).AddStandingBox(HalfLength - .3f, 0, 0, new(.55f, WaysideGround.Headroom + .1f, .55f), .14f);
        mesh.AddTube(.2f, 8, new(HalfLength - .3f, DeckHeight - 2 * StepHeight, 0), new(StairsEnd - StepDepth, .1f, 0));
        mesh.SetPaint(Palette.Milk).AddStandingBox(HalfLength - .3f, 0, 0, new(.95f, .6f, .95f), .16f);
        for (int i = 0; i < 5; i++)
            mesh.AddStandingBox((i + .5f) * HalfLength / 4.5f, DeckHeight, 0, new(.16f, RailHeight, .16f), .05f, steps: 1);
        for (int i = 1; i < StairCount; i += 2)
            mesh.AddStandingBox(HalfLength + (i + .5f) * StepDepth, DeckHeight - (i + 1) * StepHeight, 0,
                new(.16f, RailHeight, .16f), .05f, steps: 1);
        mesh.SetPaint(Palette.Poppy).AddTube(.13f, 8, new(0, DeckHeight + RailHeight, 0), new(HalfLength, DeckHeight + RailHeight, 0));
        mesh.AddTube(.13f, 8, new(HalfLength, DeckHeight + RailHeight, 0), new(StairsEnd, StepHeight + RailHeight, 0));
    }
}
