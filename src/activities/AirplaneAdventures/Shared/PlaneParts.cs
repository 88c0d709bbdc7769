namespace Mobbi.AirplaneAdventures;

/// <summary>Model parts shared by the planes of the AirplaneAdventures play set. The nose points along the negative x axis.</summary>
static class PlaneParts
{
    // Height of the cabin floor above the ground, in units.
    const float CabinFloor = 1.95f;

    /// <summary>Yaw of seated passengers, in degrees. They face halfway between the nose of the plane and the camera.</summary>
    public const float SeatYaw = 228;

    public static readonly Colour Metal = Palette.Milk.Mix(Palette.Night, .3f);
    public static readonly Colour Rubber = Palette.Night.Mix(Palette.Cocoa, .2f);

    static readonly float[] seats = [-2.85f, -1, .85f];

    /// <summary>Creates the shape of a plane's fuselage, with a recess for the seats.</summary>
    /// <param name="tail">Point that the fuselage tapers towards.</param>
    public static Shape CreateFuselage(Vector3 tail)
    {
        Vector3 front = new(-4.3f, 2.1f, 0);
        Vector3 back = new(2.4f, 2.1f, 0);
        var openTop = Sdf.Box(3.15f, 1, 3, cornerRadius: .15f).At(-1.15f, 3.85f, 0);
        var cabin = Sdf.Box(2.95f, 1.5f, 1.05f, cornerRadius: .4f).At(-1.1f, CabinFloor + 1.5f, 0);
        return Sdf.Capsule(front, back, radius: 1.5f, endRadius: 1.5f)
            .UnionWith(.3f, Sdf.Capsule(back, tail, radius: 1.48f, endRadius: .42f))
            .SubtractedBy(.1f, openTop)
            .SubtractedBy(.1f, cabin);
    }

    public static void AddWings(this MeshBuilder mesh, float x, float y, float halfSpan, float chord, float sweep)
    {
        using var _ = mesh.PushTransform(new Vector3(x, y, 0), pitch: 90);
        float tipChord = chord * .7f;
        float tipBack = chord / 2 + sweep;
        var outline = mesh.RoundedOutline(.45f,
            new(-chord / 2, 0), new(tipBack - tipChord, -halfSpan), new(tipBack, -halfSpan),
            new(chord / 2, 0), new(tipBack, halfSpan), new(tipBack - tipChord, halfSpan));
        mesh.AddExtruded(outline, thickness: .3f, edgeRadius: .14f);
    }

    public static void AddFin(this MeshBuilder mesh, float x, float y)
    {
        using var _ = mesh.PushTransform(x, y, 0);
        var outline = mesh.RoundedOutline(.35f, new(-1.2f, 0), new(.7f, 0), new(1.25f, 2.6f), new(.2f, 2.6f));
        mesh.AddExtruded(outline, thickness: .34f, edgeRadius: .16f);
    }

    /// <summary>Adds a wheel to the mesh, with its hub facing the camera.</summary>
    public static void AddSideWheel(this MeshBuilder mesh, Vector3 position, float radius, Colour hub)
    {
        using (mesh.PushTransform(position, yaw: 90)) mesh.AddWheel(radius, radius * .9f, hub);
    }

    public static void AddUndercarriage(this MeshBuilder mesh, Colour hubs)
    {
        (float X, float Z)[] wheels = [(-3.7f, -.45f), (-3.7f, .45f), (1.2f, -1.2f), (1.2f, 1.2f)];
        foreach (var (x, z) in wheels)
        {
            mesh.SetPaint(Metal).AddTube(radius: .12f, segments: 7, new(x, 1.1f, z * .6f), new(x, .45f, z));
            mesh.AddSideWheel(new(x, .45f, z), radius: .45f, hubs);
        }
    }

    public static BaseSnapPeg[] AddSeats(SceneObject plane) =>
        [.. seats.Select((x, i) => plane.AddPeg($"Seat {i + 1}", new(x, CabinFloor + .3f, 0), SeatYaw, isSeat: true))];

    public static void AddCushions(this MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = colour.WithGloss(.3f);
        foreach (float x in seats)
        {
            mesh.AddStandingBox(x, CabinFloor, 0, new(1.4f, .3f, 1.7f), edgeRadius: .12f, steps: 1);
            // Backrest of the seat.
            mesh.AddStandingBox(x + .78f, CabinFloor, .15f, new(.24f, 1.5f, 1.4f), edgeRadius: .11f, steps: 1);
        }
    }
}
