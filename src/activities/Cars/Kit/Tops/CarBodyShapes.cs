namespace Mobbi.Cars;

/// <summary>
/// Helpers for modelling car bodies as signed distance fields, on the deck of a car base. The front points along the z axis.
/// </summary>
static class CarBodyShapes
{
    /// <summary>Half the width of the car base's deck, in toy units.</summary>
    public const float HalfDeckWidth = CarBase.DeckWidth / 2;

    public static readonly Paint Glass = Palette.Sky.Mix(Palette.Milk, .5f).WithGlow(.4f);
    public static readonly Paint Dark = Palette.Night.Mix(Palette.Straw, .1f).WithGloss(.5f);

    public static readonly Colour Gold = Palette.Honey.Mix(Palette.Carrot, .25f);
    public static readonly Colour Steel = new(0xC3CADB);

    /// <summary>Creates the shape of a box with rounded edges, standing on the deck of a car base.</summary>
    /// <param name="back">Z coordinate of the rear end.</param>
    /// <param name="front">Z coordinate of the front end.</param>
    /// <param name="cornerRadius">Radius of the edges.</param>
    /// <param name="halfWidth">Half the width of the box.</param>
    /// <param name="bottom">Height of the box's underside above the deck.</param>
    public static Shape CreateStandingBox(float back, float front, float height, float cornerRadius,
        float halfWidth = HalfDeckWidth, float bottom = 0) =>
        Sdf.Box(halfWidth, height / 2, (front - back) / 2, cornerRadius).At(0, bottom + height / 2, (front + back) / 2);

    /// <summary>Cuts off the part of a shape that lies below the deck of the car base.</summary>
    public static Shape CutAtDeck(this Shape shape) => shape.IntersectedWith(.06f, Sdf.Above(-.03f));

    /// <summary>
    /// Cuts windows into a car body. Each window shape goes through both sides, so that no wall becomes too thin to be meshed.
    /// </summary>
    public static Shape CutWindows(this Shape skin, params Shape[] windows) => skin.SubtractedBy(.12f, Sdf.SmoothUnion(0, windows));

    /// <summary>Creates the shape for cutting a pair of side windows with rounded corners. It goes through both sides of the car.</summary>
    public static Shape CreateSideWindow(float back, float front, float bottom, float top, float cornerRadius = .3f)
    {
        // More than half the width of the car.
        const float HalfWidth = 4;
        return Sdf.Box(HalfWidth, (top - bottom) / 2, (front - back) / 2, cornerRadius).At(0, (bottom + top) / 2, (front + back) / 2);
    }

    /// <summary>Creates the shape for cutting a windscreen opening with rounded corners. It goes through the front of the car.</summary>
    public static Shape CreateWindscreenOpening(float back, float bottom, float top, float halfWidth = .64f, float cornerRadius = .28f)
    {
        // More than half the distance to the front of the car.
        const float HalfDepth = 2;
        return Sdf.Box(halfWidth, (top - bottom) / 2, HalfDepth, cornerRadius).At(0, (bottom + top) / 2, back + HalfDepth);
    }

    /// <summary>Adds details to a car body. They are drawn in a side view from the right, with the x axis pointing to the front.</summary>
    public static Model WithSideViewDetails(this Model shell, Action<MeshBuilder> fromTheSide) => Model.Create(mesh =>
    {
        mesh.AddModel(shell);
        using (mesh.PushTransform(Vector3.Zero, yaw: -90)) fromTheSide(mesh);
    });
}
