using static Mobbi.AirplaneAdventures.LuggageColours;

namespace Mobbi.AirplaneAdventures;

/// <summary>3D models of the luggage. The renderer's tint sets the main colour.</summary>
static class LuggageModels
{
    public const float BallRadius = 1.02f;

    static readonly Model suitcase = Model.Create(mesh =>
    {
        const float Height = 1.5f, Depth = .9f;
        mesh.AddStandingBox(new(2, Height, Depth), edgeRadius: .26f, steps: 3);
        // Straps.
        Vector3 strap = new(.12f, Height + .03f, Depth + .05f);
        mesh.SetPaint(Navy).ForBothSides(.58f, x => mesh.AddStandingBox(x, -.01f, 0, strap, edgeRadius: .05f));
        AddHandle(mesh, Height - .05f);
        // Round badges on the front and the back.
        mesh.SetPaint(Palette.Milk).ForBothSides(Depth / 2, z => mesh.AddDot(new(0, .8f, z), new(0, 0, z), radius: .22f));
    });

    static readonly Model trunk = Model.Create(mesh =>
    {
        const float Width = 1.95f, Depth = 1.15f;
        mesh.AddStandingBox(new(Width, 1, Depth), edgeRadius: .1f);
        // Lid.
        mesh.AddStandingBox(0, .7f, 0, new(Width, .85f, Depth), edgeRadius: .4f, steps: 3);
        // Band along the edge of the lid, and locks.
        mesh.SetPaint(Navy).AddBox(0, .95f, 0, new(2, .1f, 1.2f), edgeRadius: .04f, steps: 1);
        mesh.SetPaint(Ice).ForBothSides(.6f, z => mesh.AddBox(0, .9f, z, new(.36f, .42f, .12f), edgeRadius: .05f));
    });

    static readonly Model hatBox = Model.Create(mesh =>
    {
        mesh.AddCylinder(radius: .85f, height: 1.2f, edgeRadius: .1f);
        // Lid, and ribbon around the box.
        using (mesh.PushTransform(0, 1.1f, 0)) mesh.AddCylinder(radius: .95f, height: .36f, edgeRadius: .12f);
        using (mesh.PushTransform(0, .5f, 0)) mesh.SetPaint(Navy).AddCylinder(radius: .87f, height: .14f, edgeRadius: .03f);
        AddHandle(mesh, 1.42f);
    });

    static readonly Model backpack = Model.Create(mesh =>
    {
        mesh.AddStandingBox(new(1.55f, 1.75f, 1), edgeRadius: .45f, steps: 3);
        // Front and back pockets, and smaller side pockets.
        mesh.ForBothSides(.5f, z => mesh.AddStandingBox(0, .2f, z, new(1, .7f, .4f), edgeRadius: .17f));
        mesh.ForBothSides(.8f, x => mesh.AddStandingBox(x, .2f, 0, new(.36f, .75f, .6f), edgeRadius: .16f));
        // Zip.
        mesh.SetPaint(Navy).AddBox(0, 1.2f, 0, new(1.58f, .08f, 1.03f), edgeRadius: .03f, steps: 1);
        AddHandle(mesh, 1.68f);
    });

    /// <summary>
    /// 3D models of all bags, starting with the standard suitcase. Stretched vertically, because wider bags would not fit on the belt.
    /// </summary>
    public static readonly Model[] Bags =
        [.. new[] { suitcase, trunk, hatBox, backpack }.Select(static bag => bag.Scaled(1.03f, 1.25f, 1.2f))];

    /// <summary>3D model of a ball with dots. The pivot is at its centre.</summary>
    public static readonly Model DottedBall = Model.Create(mesh =>
    {
        mesh.AddSphere(default, BallRadius, detail: 8);
        mesh.Paint = Navy;
        foreach (var direction in Sdf.PointsOnSphere(9)) mesh.AddDot(direction * (BallRadius - .03f), direction, radius: .18f);
    });

    /// <summary>3D model of a ball with stripes. The pivot is at its centre.</summary>
    public static readonly Model StripedBall = Model.Create(mesh =>
    {
        mesh.AddSphere(default, BallRadius, detail: 8);
        mesh.SetPaint(Navy).AddFlatRing(BallRadius - .02f, thickness: .05f);
        using (mesh.PushTransform(0, 0, 0, yaw: 90)) mesh.AddUprightRing(BallRadius - .02f, thickness: .05f);
    });

    /// <summary>3D model of a teapot with its spout pointing to the right.</summary>
    public static readonly Model Teapot = Model.Create(mesh =>
    {
        mesh.AddSphere(new(0, .66f, 0), new Vector3(.8f, .68f, .72f), detail: 8);
        AddSpout(mesh);
        AddTeapotHandle(mesh);
        // Lid with a knob.
        using (mesh.PushTransform(0, 1.24f, 0)) mesh.SetPaint(Navy).AddFlatRing(radius: .38f, thickness: .05f);
        mesh.AddSphere(new(0, 1.45f, 0), radius: .17f, detail: 4);
    });

    static void AddSpout(MeshBuilder mesh) =>
        mesh.AddTube(9, static t => .22f - .1f * t, new(.6f, .5f, 0), new(.98f, .75f, 0), new(1.2f, 1.25f, 0));

    static void AddTeapotHandle(MeshBuilder mesh) =>
        mesh.AddTube(radius: .1f, segments: 8, new(-.6f, 1, 0), new(-1.1f, 1, 0), new(-1.1f, .55f, 0), new(-.65f, .35f, 0));

    static void AddHandle(MeshBuilder mesh, float y)
    {
        float top = y + .32f;
        mesh.SetPaint(Navy).AddTube(radius: .09f, segments: 7, new(-.34f, y, 0), new(-.25f, top, 0), new(.25f, top, 0), new(.34f, y, 0));
    }
}
