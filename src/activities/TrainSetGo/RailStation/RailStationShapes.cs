namespace Mobbi.TrainSetGo;

/// <summary>3D models for the railway station, except for the luggage.</summary>
static class RailStationShapes
{
    const float ClockRadius = 1.5f;

    /// <summary>3D model of the station clock without hands. It faces +z, with its origin in the centre.</summary>
    public static readonly Toy Clock = new()
    {
        Name = "Station clock", CollisionShapes = [CollisionShape.Box(new(3.8f, 3.8f, .8f), default)], Model = Model.Create(DrawClock),
    };

    public static readonly Model HourHand = CreateHand(length: .78f, halfWidth: .15f, Palette.Night);
    public static readonly Model MinuteHand = CreateHand(length: 1.15f, halfWidth: .11f, Palette.Poppy);

    /// <summary>3D model of a wall-mounted timetable board with pictures of three trains, and a loudspeaker above it.</summary>
    public static readonly Toy Timetable = new() { Name = "Timetable", Model = Model.Create(DrawTimetable) };

    /// <summary>3D model of an open newspaper with a picture on one page. It faces +z.</summary>
    public static readonly Toy Newspaper = new() { Name = "Newspaper", CollisionShapes = [], Model = Model.Create(DrawNewspaper) };

    static void DrawClock(MeshBuilder mesh)
    {
        var face = Outline.Circle(default, ClockRadius, mesh.GetStepCount(36, min: 16));
        mesh.SetPaint(Palette.Honey).AddUprightRing(ClockRadius, thickness: .17f, segments: 36);
        mesh.SetPaint(Palette.Milk.WithGloss(.3f)).AddExtruded(face, thickness: .16f, edgeRadius: .03f);
        foreach (var (hour, direction) in Angle.Directions(12).Index())
        {
            bool isQuarter = hour % 3 == 0;
            mesh.SetPaint(isQuarter ? Palette.Ocean : Palette.Sky);
            mesh.AddDot(new(direction * ClockRadius * .76f, .08f), Vector3.UnitZ, radius: isQuarter ? .16f : .1f);
        }
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, 0, .3f), radius: .17f, detail: 4);
    }

    static Model CreateHand(float length, float halfWidth, Colour colour) => Model.Create(mesh =>
    {
        float footHalfWidth = halfWidth * .6f;
        float widestY = length * .7f;
        var outline = mesh.RoundedOutline(.05f,
            new(-footHalfWidth, -.22f), new(footHalfWidth, -.22f),
            new(halfWidth, widestY), new(0, length + .08f), new(-halfWidth, widestY));
        mesh.SetPaint(colour).AddExtruded(outline, thickness: .09f, edgeRadius: .03f);
    });

    static void DrawTimetable(MeshBuilder mesh)
    {
        Colour[] engineColours = [Palette.Poppy, Palette.Leaf, Palette.Carrot];
        mesh.SetPaint(Palette.Ocean).AddStandingBox(0, 0, 0, new(2.3f, 2.3f, .26f), edgeRadius: .13f);
        mesh.SetPaint(Palette.Milk.WithGloss(.3f)).AddStandingBox(0, .17f, -.1f, new(1.96f, 1.96f, .14f), edgeRadius: .06f);
        foreach (var (row, colour) in engineColours.Index()) DrawTrainPicture(mesh, colour, y: 1.72f - row * .58f, carriageCount: row + 1);
        DrawLoudspeaker(mesh);
    }

    static void DrawTrainPicture(MeshBuilder mesh, Colour engineColour, float y, int carriageCount)
    {
        for (int vehicle = 0; vehicle <= carriageCount; vehicle++)
        {
            bool isEngine = vehicle == 0;
            using var _ = mesh.PushTransform(.58f - vehicle * .4f, y, -.18f);
            mesh.SetPaint(isEngine ? engineColour : Palette.Sky);
            mesh.AddStandingBox(0, -.1f, 0, new(.34f, isEngine ? .36f : .22f, .06f), edgeRadius: .03f, steps: 1);
            mesh.SetPaint(Palette.Night);
            mesh.ForBothSides(.1f, x => mesh.AddDot(new(x, -.13f, -.03f), -Vector3.UnitZ, radius: .06f, detail: 2));
        }
    }

    static void DrawLoudspeaker(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(new Vector3(0, 2.5f, .2f), yaw: -50, pitch: -90);
        mesh.SetPaint(Palette.Poppy).AddRevolved(segments: 18, edgeRadius: .03f, new(0, 0), new(.2f, 0), new(.22f, .4f), new(.5f, .9f),
            new(.42f, .9f), new(0, .5f));
    }

    static void DrawNewspaper(MeshBuilder mesh) => mesh.ForBothSides(1, side =>
    {
        bool hasPicture = side > 0;
        using var fold = mesh.PushTransform(new Vector3(0, 0, .12f), yaw: side * 16);
        using var page = mesh.PushTransform(side * .42f, 0, 0);
        DrawPageWithText(mesh, lines: hasPicture ? 2 : 5);
        if (hasPicture) DrawLandscapePicture(mesh);
    });

    static void DrawPageWithText(MeshBuilder mesh, int lines)
    {
        const float TextWidth = .66f;
        mesh.SetPaint(Palette.Milk.WithGloss(.1f)).AddStandingBox(new(.86f, 1.15f, .06f), edgeRadius: .03f);
        // Headline of the newspaper.
        mesh.SetPaint(Palette.Night.WithGloss(.1f)).AddBox(0, .98f, 0, new(TextWidth, .13f, .08f), edgeRadius: .02f, steps: 1);
        mesh.SetPaint(Palette.Night.Mix(Palette.Milk, .5f).WithGloss(.1f));
        for (int line = 0; line < lines; line++)
            mesh.AddBox(0, .15f + line * .155f, 0, new(TextWidth, .06f, .08f), edgeRadius: .02f, steps: 1);
    }

    // Adds the picture in the newspaper to the mesh: a blue sky with a sun.
    static void DrawLandscapePicture(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Sky.WithGloss(.1f)).AddBox(0, .62f, 0, new(.66f, .44f, .08f), edgeRadius: .02f, steps: 1);
        mesh.SetPaint(Palette.Honey).AddSphere(new(.14f, .68f, 0), new Vector3(.11f, .11f, .06f), detail: 3);
    }
}
