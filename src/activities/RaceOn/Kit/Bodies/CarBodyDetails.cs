using static Mobbi.RacingCars.CarDimensions;

namespace Mobbi.RacingCars;

/// <summary>Adds details shared by several car bodies to a mesh, such as eyes, fins and windscreens. The x axis points forward.</summary>
static class CarBodyDetails
{
    public static void AddWindscreen(MeshBuilder mesh, float x, float y, Colour frameColour)
    {
        using (mesh.PushTransform(new Vector3(x, y, 0), yaw: 90))
        using (mesh.PushTransform(Vector3.Zero, pitch: -28))
        {
            var frame = mesh.RoundedOutline(.24f, new(-.62f, -.1f), new(.62f, -.1f), new(.5f, .48f), new(-.5f, .48f));
            var pane = mesh.RoundedOutline(.18f, new(-.48f, .03f), new(.48f, .03f), new(.37f, .35f), new(-.37f, .35f));
            mesh.SetPaint(frameColour).AddExtruded(frame, thickness: .14f, edgeRadius: .05f, pane);
            mesh.SetPaint(Palette.Sky.Mix(Palette.Milk, .5f).WithGlow(.4f)).AddExtruded(pane, thickness: .04f, edgeRadius: 0);
        }
    }

    public static void AddRearWing(MeshBuilder mesh, float x, float y, Colour colour)
    {
        mesh.SetPaint(colour).AddBox(x, y + .55f, 0, new(.75f, .15f, 2.7f), edgeRadius: .07f);
        // End plates and supports.
        mesh.ForBothSides(1.32f, z => mesh.SetPaint(Palette.Honey).AddBox(x, y + .5f, z, new(.95f, .6f, .14f), edgeRadius: .06f));
        mesh.ForBothSides(.42f, z => mesh.SetPaint(Steel).AddBox(x + .05f, y + .2f, z, new(.3f, .75f, .12f), edgeRadius: .05f, steps: 1));
    }

    /// <summary>Adds a pair of round eyes, looking forward and slightly outward.</summary>
    /// <param name="position">Position of one eye. The other one is mirrored to the opposite side of the car.</param>
    public static void AddEyes(MeshBuilder mesh, Vector3 position, float radius) => mesh.ForBothSides(position.Z, z =>
    {
        var centre = position with { Z = z };
        mesh.SetPaint(Palette.Milk).AddSphere(centre, radius);
        using (mesh.PushTransform(centre, yaw: z > 0 ? 68 : 112)) AddPupil(mesh, radius);
    });

    /// <summary>Adds a row of teeth to each side of an animal's lower jaw, pointing up.</summary>
    public static void AddTeeth(MeshBuilder mesh, float x, float y, float sideOffset, int count)
    {
        const float Spacing = .26f;
        mesh.SetPaint(Palette.Milk);
        mesh.ForBothSides(sideOffset, z =>
        {
            for (int i = 0; i < count; i++)
            {
                // The jaw is narrower at the first tooth.
                float jawWidth = 1 - .1f * MathF.Max(1 - i, 0);
                Vector3 position = new(x + .35f - i * Spacing, y, z * jawWidth);
                mesh.AddRevolved(position, segments: 8, edgeRadius: .02f, new(0, 0), new(.1f, 0), new(0, .24f));
            }
        });
    }

    /// <summary>Adds a flat fin with the given corners, in clockwise or anticlockwise order.</summary>
    public static void AddFin(MeshBuilder mesh, params ReadOnlySpan<Vector2> corners)
    {
        Span<Vector2> anticlockwise = stackalloc Vector2[corners.Length];
        corners.CopyTo(anticlockwise);
        if (GetSignedArea(corners) < 0) anticlockwise.Reverse();
        mesh.AddExtruded(mesh.RoundedOutline(.1f, anticlockwise), thickness: .26f, edgeRadius: .1f);
    }

    /// <summary>Returns twice the signed area of a polygon. Negative if the corners are in clockwise order.</summary>
    static float GetSignedArea(ReadOnlySpan<Vector2> corners)
    {
        float area = 0;
        for (int i = 0; i < corners.Length; i++)
        {
            var corner = corners[i];
            var next = corners[(i + 1) % corners.Length];
            area += corner.X * next.Y - next.X * corner.Y;
        }
        return area;
    }

    static void AddPupil(MeshBuilder mesh, float eyeRadius)
    {
        Vector3 radii = new(eyeRadius * .55f, eyeRadius * .62f, eyeRadius * .45f);
        mesh.SetPaint(Dark).AddSphere(new(0, eyeRadius * .12f, eyeRadius * .62f), radii, detail: 5);
        Vector3 highlight = new(eyeRadius * .16f, eyeRadius * .36f, eyeRadius * .98f);
        mesh.SetPaint(Palette.Milk.Unlit()).AddSphere(highlight, eyeRadius * .17f, detail: 3);
    }
}
