using static Mobbi.AirplaneAdventures.LuggageColours;
using static Mobbi.AirplaneAdventures.SceneBuilding;

namespace Mobbi.AirplaneAdventures;

/// <summary>3D models of the conveyor belt for luggage. The pivot is on the surface of the belt.</summary>
static class LuggageBeltModels
{
    public const float SlatSpacing = .9f;

    /// <summary>X coordinate of the right end of the belt.</summary>
    const float EndX = 11;

    /// <summary>Y coordinate of the baggage hall floor, relative to the belt surface.</summary>
    const float FloorY = -3.7f;

    /// <summary>3D model of the conveyor belt, with an entry hatch and a slide on the left, and an exit hatch on the right.</summary>
    public static readonly Toy Belt = CreateProp("Belt", mesh =>
    {
        AddFrame(mesh);
        AddLegs(mesh);
        AddSlide(mesh);
        AddHatch(mesh, x: -13.3f, height: 9.8f, curtainSide: 1);
        AddHatch(mesh, x: 12.2f, height: 6.7f, curtainSide: -1);
        // Ledge onto which animals jump when they leave the belt.
        mesh.SetPaint(Steel.Mix(Navy, .4f)).AddStandingBox(1.5f, FloorY, -5.4f, new(64, 1.08f, 1.7f), edgeRadius: .16f);
    }, collisionShapes: []);

    public static readonly Model Slats = Model.Create(mesh =>
    {
        mesh.Paint = Steel.WithGloss(.2f);
        for (float x = -6.9f; x < EndX; x += SlatSpacing)
            mesh.AddStandingBox(x, -.06f, 0, new(.22f, .07f, 2.1f), edgeRadius: .03f, steps: 1);
    });

    static void AddFrame(MeshBuilder mesh)
    {
        const float CentreX = 3, Length = 19;
        mesh.SetPaint(Navy.WithGloss(.2f)).AddStandingBox(CentreX, -.5f, 0, new(Length, .48f, 2.3f), edgeRadius: .2f);
        // Rails on both sides of the belt.
        mesh.SetPaint(Ice)
            .ForBothSides(1.25f, z => mesh.AddStandingBox(CentreX, -.75f, z, new(Length + .4f, .72f, .24f), edgeRadius: .11f));
    }

    static void AddLegs(MeshBuilder mesh)
    {
        const float FirstX = -5.5f, Spacing = 3.2f;
        for (float x = FirstX; x < EndX; x += Spacing)
        {
            mesh.SetPaint(Steel).ForBothSides(1, z => mesh.AddStandingBox(x, FloorY, z, new(.4f, 3.1f, .4f), edgeRadius: .1f, steps: 1));
            // Bolt in the frame.
            mesh.SetPaint(Navy).AddDot(new(x, -.4f, -1.37f), -Vector3.UnitZ, radius: .18f);
        }
    }

    static void AddSlide(MeshBuilder mesh)
    {
        const float Left = -11.5f, Right = -6.2f, Top = 3.06f, Foot = -.02f;
        var ramp = mesh.RoundedOutline(.3f, new(Left, FloorY), new(Right, FloorY), new(Right, Foot), new(-9.2f, Top), new(Left, Top));
        mesh.SetPaint(Ice).AddExtruded(ramp, thickness: 2.3f, edgeRadius: .1f);
        mesh.SetPaint(Steel).ForBothSides(1.2f, z => DrawHandrail(mesh, z));
    }

    static void DrawHandrail(MeshBuilder mesh, float z) => mesh.AddTube(radius: .16f, segments: 8,
        new(-11.3f, 3.2f, z), new(-9.4f, 3.2f, z), new(-8.6f, 2.6f, z), new(-6.6f, .45f, z), new(-5.8f, .1f, z));

    /// <summary>Adds a hatch through which luggage enters or leaves the belt. It stands on the floor and has vents at the front.</summary>
    /// <param name="curtainSide">Side on which a curtain of rubber strips hangs over the belt: -1 for left, 1 for right.</param>
    static void AddHatch(MeshBuilder mesh, float x, float height, int curtainSide)
    {
        using var foot = mesh.PushTransform(x, FloorY, 0);
        mesh.SetPaint(Steel).AddStandingBox(new(4.2f, height, 3), edgeRadius: .35f);
        using var top = mesh.PushTransform(0, height, 0);
        mesh.SetPaint(Ice).AddStandingBox(0, -.2f, 0, new(4.5f, .4f, 3.3f), edgeRadius: .18f);
        mesh.Paint = Navy.WithGloss(.2f);
        DrawCurtain(mesh, curtainSide * 2.1f);
        DrawVents(mesh);
    }

    static void DrawCurtain(MeshBuilder mesh, float x)
    {
        const int StripCount = 4;
        const float Spacing = .6f;
        for (int i = 0; i < StripCount; i++)
            mesh.AddStandingBox(x, -2.95f, (i - 1.5f) * Spacing, new(.12f, 2.6f, .54f), edgeRadius: .05f, steps: 1);
    }

    static void DrawVents(MeshBuilder mesh)
    {
        const int Count = 4;
        const float Spacing = .4f;
        for (int i = 0; i < Count; i++) mesh.AddBox(0, -1 - i * Spacing, -1.5f, new(2.6f, .14f, .1f), edgeRadius: .04f, steps: 1);
    }
}
