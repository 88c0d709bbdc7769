namespace Mobbi.Cars;

/// <summary>Helpers for modelling car bodies as soft shells on the deck of a car base. The front points along the z axis.</summary>
static class CarBodyShapes
{
    /// <summary>Half the width of the car base's deck, in toy units.</summary>
    public const float HalfDeckWidth = CarBase.DeckWidth / 2;

    public static readonly Paint Glass = Palette.Sky.Mix(Palette.Milk, .5f).WithGlow(.4f);
    public static readonly Paint Dark = Palette.Night.Mix(Palette.Straw, .1f).WithGloss(.5f);

    public static readonly Colour Gold = Palette.Honey.Mix(Palette.Carrot, .25f);
    public static readonly Colour Steel = new(0xC3CADB);

    /// <summary>Creates the shape of a box with round edges that stands on the deck of a car base.</summary>
    /// <param name="back">Z coordinate of the rear end.</param>
    /// <param name="front">Z coordinate of the front end.</param>
    /// <param name="cornerRadius">Radius of the edges.</param>
    /// <param name="halfWidth">Half the width of the box.</param>
    /// <param name="bottom">Height of the box's lower side above the deck.</param>
    public static Shape CreateStandingBox(float back, float front, float height, float cornerRadius,
        float halfWidth = HalfDeckWidth, float bottom = 0) =>
        Sdf.Box(halfWidth, height / 2, (front - back) / 2, cornerRadius).At(0, bottom + height / 2, (front + back) / 2);

    /// <summary>Cuts off everything below the deck of the car base from a shape.</summary>
    public static Shape CutAtDeck(this Shape shape) => shape.IntersectedWith(.06f, Sdf.Above(-.03f));

    /// <summary>
    /// Cuts windows into a car body. Each window shape goes through both sides, so that no wall becomes too thin for the mesh.
    /// </summary>
    public static Shape CutWindows(this Shape skin, params Shape[] windows) => skin.SubtractedBy(.12f, Sdf.SmoothUnion(0, windows));

    /// <summary>
    /// Creates the shape of a side window with round corners, which is cut out of a car body. It goes through both sides of the car.
    /// </summary>
    public static Shape CreateSideWindow(float back, float front, float bottom, float top, float cornerRadius = .3f)
    {
        // More than half the width of the car.
        const float HalfWidth = 4;
        return Sdf.Box(HalfWidth, (top - bottom) / 2, (front - back) / 2, cornerRadius).At(0, (bottom + top) / 2, (front + back) / 2);
    }

    /// <summary>Creates the shape of a windscreen, which is cut out of a car body. It goes through the front.</summary>
    public static Shape CreateWindscreenOpening(float back, float bottom, float top, float halfWidth = .64f, float cornerRadius = .28f)
    {
        // More than half the distance to the front of the car.
        const float HalfDepth = 2;
        return Sdf.Box(halfWidth, (top - bottom) / 2, HalfDepth, cornerRadius).At(0, (bottom + top) / 2, back + HalfDepth);
    }

    /// <summary>
    /// Adds details to a car body. They are drawn in a side view from the right, in which the x axis points to the front.
    /// </summary>
    public static Model WithSideViewDetails(this Model shell, Action<MeshBuilder> fromTheSide) => Model.Create(mesh =>
    {
        mesh.AddModel(shell);
        using (mesh.PushTransform(Vector3.Zero, yaw: -90)) fromTheSide(mesh);
    });

    /// <summary>Adds a steering wheel and its dashboard to a car body, in the side view of <see cref="WithSideViewDetails"/>.</summary>
    public static void AddSteeringWheel(this MeshBuilder mesh, float x, float y) => mesh.AddTiltedSteeringWheel(x, y, lean: 55);

    /// <summary>Adds a framed windscreen to a car body, in the side view of <see cref="WithSideViewDetails"/>.</summary>
    /// <param name="halfWidth">Half the width of the windscreen.</param>
    /// <param name="lean">Angle by which the windscreen leans back, in degrees.</param>
    public static void AddWindscreen(this MeshBuilder mesh, float x, float y, float height, Paint frame, float halfWidth = .8f,
        float lean = 14)
    {
        const float FrameWidth = .13f;
        float topSide = halfWidth * .86f;
        using (mesh.PushTransform(new Vector3(x, y, 0), yaw: 90))
        using (mesh.PushTransform(Vector3.Zero, pitch: -lean))
        {
            var rim = mesh.RoundedOutline(.26f, new(-halfWidth, -.1f), new(halfWidth, -.1f), new(topSide, height), new(-topSide, height));
            var pane = mesh.RoundedOutline(.2f, new(-halfWidth + FrameWidth, .03f), new(halfWidth - FrameWidth, .03f),
                new(topSide - FrameWidth, height - FrameWidth), new(-topSide + FrameWidth, height - FrameWidth));
            mesh.Paint = frame;
            mesh.AddExtruded(rim, thickness: .14f, edgeRadius: .05f, pane);
            mesh.Paint = Glass;
            mesh.AddExtruded(pane, thickness: .04f, edgeRadius: 0);
        }
    }

    /// <summary>Adds a row of evenly spaced, equal slats to the mesh, for example those of a radiator grille.</summary>
    /// <param name="centre">Centre of the row.</param>
    /// <param name="spacing">Offset from each slat to the next one.</param>
    public static void AddSlats(this MeshBuilder mesh, int count, Vector3 centre, Vector3 spacing, Vector3 size)
    {
        var first = centre - spacing * (count - 1) / 2;
        for (int i = 0; i < count; i++)
            using (mesh.PushTransform(first + i * spacing)) mesh.AddBox(size, edgeRadius: .03f, steps: 1);
    }

    /// <summary>
    /// Adds a round eye to a car that looks like an animal. The eye looks forward, or to the side by the given yaw in degrees.
    /// </summary>
    public static void AddEye(this MeshBuilder mesh, Vector3 position, float radius, Colour white, float yaw = 0)
    {
        mesh.Paint = white;
        mesh.AddSphere(position, radius);
        using (mesh.PushTransform(position, yaw: yaw))
        {
            mesh.Paint = Dark;
            mesh.AddSphere(new(0, radius * .12f, radius * .62f), new Vector3(radius * .55f, radius * .62f, radius * .45f), detail: 5);
            // Reflected light in the pupil.
            mesh.Paint = Palette.Milk.Unlit();
            mesh.AddSphere(new(radius * .16f, radius * .36f, radius * .98f), radius * .17f, detail: 3);
        }
    }
}
