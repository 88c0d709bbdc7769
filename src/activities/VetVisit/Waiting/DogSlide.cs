using Mobbi.Paths;

namespace Mobbi.AtTheVet;

/// <summary>
/// 3D model of the slide in the vet's yard, formed by a giant dog's tongue, and its positions for figures. Positions are relative to the
/// dog.
/// </summary>
static class DogSlide
{
    /// <summary>Position of the step up to the slide.</summary>
    public static readonly Vector3 Step = new(-2.7f, 1.1f, -.5f);

    /// <summary>Waiting position at the top of the slide.</summary>
    public static readonly Vector3 Top = new(0, 1.85f, -.3f);

    /// <summary>Control points of the Bézier curve that figures slide down.</summary>
    public static readonly Vector3[] Curve = [new(0, 1.9f, -.9f), new(0, 1.75f, -1.9f), new(0, .3f, -1.7f), new(0, .3f, -2.9f)];

    static readonly Colour fur = new(0xF0B060);
    static readonly Colour lightFur = fur.Mix(Palette.Milk, .55f);
    static readonly Colour darkFur = new(0xB8743C);
    static readonly Colour throat = new(0xA03048);
    static readonly Colour tongue = new(0xFF8CA0);

    public static Toy Toy { get; } = SvgPictures.CreateToy("Dog slide", static mesh =>
    {
        DrawHead(mesh);
        mesh.ForBothSides(1, side =>
        {
            DrawCheek(mesh, side);
            DrawEye(mesh, side);
            mesh.DrawAt(new(side * 3, .5f, -1), DrawPaw);
        });
        DrawForeheadAndNose(mesh);
        DrawChin(mesh);
        mesh.DrawAt(Step with { Y = 0 }, DrawStep);
        DrawTongue(mesh);
    });

    static void DrawHead(MeshBuilder mesh)
    {
        Vector3 skullSize = new(2.9f, 2.45f, 1.9f);
        Vector3 throatSize = new(1.75f, 1.75f, .5f);
        mesh.SetPaint(fur).AddSphere(new(0, 4.5f, 1.5f), skullSize, detail: 16);
        mesh.SetPaint(throat).AddSphere(new(0, 3.1f, .35f), throatSize, detail: 12);
    }

    // Adds one side of the dog's face to the mesh: half of the muzzle, the drooping lip and the ear.
    static void DrawCheek(MeshBuilder mesh, float side)
    {
        Vector3 muzzleSize = new(1.25f, .8f, .8f);
        Vector3 lipSize = new(.75f, 1.7f, .9f);
        Vector3 earSize = new(.62f, 1.9f, 1);
        mesh.SetPaint(lightFur).AddSphere(new(side * 1.05f, 4.85f, -.15f), muzzleSize, detail: 12);
        mesh.SetPaint(fur).AddSphere(new(side * 2.05f, 3.1f, .6f), lipSize, detail: 11);
        mesh.SetPaint(darkFur).AddSphere(new(side * 2.95f, 4.3f, 1.3f), earSize, detail: 12);
    }

    static void DrawEye(MeshBuilder mesh, float side)
    {
        Vector3 eyeballSize = new(.55f, .62f, .3f);
        Vector3 pupilSize = new(.32f, .4f, .16f);
        Vector3 pupil = new(side * 1.02f, 5.95f, -.28f);
        Vector3 highlight = pupil + new Vector3(.12f, .15f, -.14f);
        mesh.SetPaint(Palette.Milk).AddSphere(new(side * 1.1f, 6, -.05f), eyeballSize, detail: 9);
        mesh.SetPaint(Palette.Night).AddSphere(pupil, pupilSize, detail: 8);
        mesh.SetPaint(Palette.Milk).AddSphere(highlight, radius: .11f, detail: 4);
    }

    static void DrawPaw(MeshBuilder mesh)
    {
        Vector3 pawSize = new(.85f, .55f, 1.15f);
        Vector3 toeSize = new(.25f, .3f, .25f);
        mesh.SetPaint(fur).AddSphere(default, pawSize, detail: 9);
        mesh.SetPaint(lightFur);
        for (int toe = -1; toe <= 1; toe++) mesh.AddSphere(new(toe * .45f, -.08f, -.95f + .08f * toe * toe), toeSize, detail: 6);
    }

    static void DrawForeheadAndNose(MeshBuilder mesh)
    {
        Vector3 foreheadSize = new(1.2f, .5f, 1.1f);
        Vector3 noseSize = new(.72f, .48f, .42f);
        Vector3 highlightSize = new(.18f, .1f, .08f);
        mesh.SetPaint(darkFur).AddSphere(new(0, 6.75f, .9f), foreheadSize, detail: 9);
        mesh.SetPaint(Palette.Night).AddSphere(new(0, 5.42f, -.75f), noseSize, detail: 10);
        mesh.SetPaint(Palette.Milk).AddSphere(new(.2f, 5.6f, -1.08f), highlightSize, detail: 4);
    }

    // Adds the dog's chin to the mesh, which lies on the ground.
    static void DrawChin(MeshBuilder mesh) =>
        mesh.SetPaint(lightFur).AddSphere(new(0, .95f, .2f), new Vector3(2.3f, .95f, 1.15f), detail: 12);

    static void DrawStep(MeshBuilder mesh) => mesh.SetPaint(Palette.Leaf).AddCylinder(radius: .75f, Step.Y, edgeRadius: .12f, segments: 24);

    // Adds the dog's tongue to the mesh. It consists of parallel tubes, and the outer ones form a raised rim.
    static void DrawTongue(MeshBuilder mesh)
    {
        const int TubesPerSide = 5;
        const float TubeSpacing = .19f;
        Vector3 startInMouth = new(0, 1.85f, .2f);
        Vector3[] path = [startInMouth, .. GetPointsOnSlide(count: 15)];
        for (int i = -TubesPerSide; i <= TubesPerSide; i++)
        {
            bool isRim = Math.Abs(i) == TubesPerSide;
            float radius = isRim ? .2f : .17f;
            Vector3 offset = new(TubeSpacing * i, isRim ? .04f : -.2f, 0);
            mesh.SetPaint(i == 0 ? tongue.Mix(throat, .25f) : tongue);
            mesh.AddTube(radius, segments: 8, [.. path.Select(point => point + offset)]);
        }
    }

    static IEnumerable<Vector3> GetPointsOnSlide(int count) => Enumerable.Range(0, count)
        .Select(i => WayPath.Bezier.GetPoint(Curve[0], Curve[1], Curve[2], Curve[3], i / (count - 1f)));
}
