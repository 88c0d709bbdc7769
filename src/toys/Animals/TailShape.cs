namespace Toybox.Toys.Animals;

/// <summary>Shape of an animal's tail, extending backwards from the origin. The tip can have its own colour.</summary>
/// <param name="TipRegion">Region painted in the tip colour, or null for a single-coloured tail.</param>
public sealed record TailShape(Shape Shape, Shape? TipRegion = null)
{
    // Tip region that covers the whole tail, so that all of it has the colour of the tip. The signed distance is negative everywhere.
    internal static readonly Shape Everywhere = static _ => -1;

    /// <summary>Tiny, barely visible knob.</summary>
    public static readonly TailShape Knob = new(Sdf.Sphere(.05f));

    public static readonly TailShape Stub = new(Sdf.Sphere(.18f).At(0, .02f, -.08f));

    public static readonly TailShape Cotton = Stub with { TipRegion = Everywhere };

    public static readonly TailShape RoundTipped = new(
        Sdf.CapsuleChain(radius: .12f, endRadius: .08f, default, new(0, .22f, -.26f), new(0, .52f, -.34f))
            .UnionWith(blendDistance: .06f, Sdf.Ellipsoid(.17f, .24f, .17f).At(0, .62f, -.36f)),
        Sdf.Above(.5f));

    public static readonly TailShape Slim = new(
        Sdf.CapsuleChain(radius: .11f, endRadius: .12f, default, new(0, .1f, -.34f), new(0, .5f, -.5f), new(0, .86f, -.36f)),
        Sdf.Above(.7f));

    public static readonly TailShape Curl = new(Sdf.CapsuleChain(radius: .075f, endRadius: .05f,
        default, new(.02f, .06f, -.18f), new(.15f, .16f, -.24f),
        new(.1f, .3f, -.24f), new(-.06f, .24f, -.26f), new(-.02f, .1f, -.34f)));

    public static readonly TailShape Tuft = new(CreateTuftedTail(), Sdf.Below(-.4f));

    public static readonly TailShape Flowing = new(CreateFlowingHair(), Everywhere);

    public static readonly TailShape Bushy = new(
        CreateBrush(thin: new(0, .16f, -.34f), thinRadius: .28f, thick: new(0, .78f, -.46f), thickRadius: .34f,
            end: new(0, 1.08f, -.7f), endRadius: .15f),
        Sdf.Above(.86f));

    public static readonly TailShape Long = new(
        Sdf.CapsuleChain(radius: .15f, endRadius: .09f, default, new(0, -.06f, -.34f), new(0, .04f, -.66f), new(0, .34f, -.86f)),
        Sdf.HalfSpace(Vector3.UnitZ, height: -.72f));

    // Squirrel's tail. It leans to one side, so that it is visible beside the head when the squirrel is seen from the front.
    public static readonly TailShape Plume = new(
        CreateBrush(thin: new(.16f, .2f, -.32f), thinRadius: .27f, thick: new(.44f, .78f, -.42f), thickRadius: .35f,
            end: new(.66f, 1.12f, -.5f), endRadius: .2f),
        Sdf.Above(.92f));

    public static readonly TailShape Ringed = Bushy with { TipRegion = CreateRings(spacing: .42f, width: .2f, firstHeight: -.1f) };

    // Tail as thick as a leg that touches the ground, for upright dinosaurs, dragons and crocodiles.
    public static readonly TailShape Tapered = new(Sdf.CapsuleChain(radius: .44f, endRadius: .07f,
        new(0, .1f, .2f), new(0, .0f, -.28f), new(0, -.16f, -.7f), new(0, -.2f, -1.05f), new(0, -.06f, -1.42f)));

    public static readonly TailShape Paddle = new(
        Sdf.Ellipsoid(.34f, .12f, .5f).At(0, -.22f, -.58f)
            .UnionWith(blendDistance: .1f, Sdf.Capsule(default, new(0, -.18f, -.3f), radius: .15f, endRadius: .13f)));

    public static readonly TailShape Fan =
        new(Sdf.SmoothUnion(blendDistance: .02f, [.. Enumerable.Range(-2, 5).Select(CreateFanFeather)]), Sdf.Above(.36f));

    public Model CreateModel(Paint fur, Colour? tipColour) =>
        ShapeMesher.Build(Shape, fur, TipRegion is null ? [] : PaintRegion.Optional(tipColour, TipRegion));

    // Returns the shape of a tail that widens from the body to its thickest point, and narrows towards its end.
    static Shape CreateBrush(Vector3 thin, float thinRadius, Vector3 thick, float thickRadius, Vector3 end, float endRadius) =>
        Sdf.Capsule(thin, thick, thinRadius, thickRadius).UnionWith(blendDistance: .12f,
            Sdf.Capsule(default, thin, radius: .14f, thinRadius),
            Sdf.Capsule(thick, end, thickRadius, endRadius));

    static Shape CreateTuftedTail()
    {
        Vector3 top = new(0, -.5f, -.36f);
        var tuft = Sdf.Capsule(top, top with { Y = -.68f }, radius: .16f, endRadius: .08f);
        return Sdf.CapsuleChain(radius: .08f, endRadius: .07f, default, new(0, -.1f, -.26f), top with { Y = -.46f })
            .UnionWith(blendDistance: .05f, tuft);
    }

    static Shape CreateFlowingHair()
    {
        const float ThickestRadius = .22f;
        Vector3 thickestPoint = new(0, -.34f, -.5f);
        return Sdf.SmoothUnion(blendDistance: .08f,
            Sdf.CapsuleChain(radius: .14f, ThickestRadius, default, new(0, .08f, -.18f), new(0, -.04f, -.38f), thickestPoint),
            Sdf.CapsuleChain(ThickestRadius, endRadius: .07f, thickestPoint, new(0, -.66f, -.5f), new(.02f, -.92f, -.4f)));
    }

    // Returns the shape of a feather in a fan-shaped tail. Feather 0 is in the middle.
    static Shape CreateFanFeather(int i) => Sdf.Capsule(default, new(i * .2f, .52f - .05f * i * i, -.34f), radius: .09f, endRadius: .15f);

    static Shape CreateRings(float spacing, float width, float firstHeight) =>
        point => MathF.Abs(MathF.IEEERemainder(point.Y - firstHeight, spacing)) - width / 2;
}
