namespace Mobbi.WinterHoliday;

/// <summary>3D models of the frozen lake and the skate blades.</summary>
static class IceModels
{
    static readonly Colour ice = new(0x58D8DC);
    static readonly Colour pale = new(0xB4F4F0);
    static readonly Colour deep = new(0x38A8CC);
    static readonly Colour gleam = new(0xA8F0EC);
    static readonly Colour snow = new(0xFFF2F4);

    /// <summary>Colours of the concentric rings in the lake's ice, from the centre to the rim.</summary>
    static readonly Colour[] ringColours = [ice.Mix(pale, .42f), ice.Mix(pale, .22f), ice, ice.Mix(deep, .3f), ice.Mix(deep, .6f)];

    /// <summary>3D model of a skate blade, with the origin at the sole of the foot.</summary>
    public static readonly Model Blade = Model.Create(static mesh =>
    {
        mesh.SetPaint(new Colour(0xE8F0FF).WithGloss(1)).AddBox(0, -.09f, .13f, new(.075f, .12f, .86f), edgeRadius: .03f, steps: 1);
        mesh.SetPaint(new Colour(0x8898B8).WithGloss(.8f));
        mesh.ForBothSides(.2f, z => mesh.AddBox(0, -.01f, .13f + z, new(.09f, .1f, .12f), edgeRadius: .02f, steps: 1));
    });

    /// <summary>Creates the model of a frozen lake with a snowy rim. The ice surface is at y = 0.</summary>
    public static Model CreateLake(float radius) => Model.Create(mesh =>
    {
        for (int ring = 0; ring < ringColours.Length; ring++) DrawIceRing(mesh, radius, ring);
        DrawReflections(mesh, radius);
        DrawSkateTracks(mesh, radius);
        DrawSnowRim(mesh, radius);
    });

    /// <summary>Draws one of the concentric rings in the lake's ice, which get darker towards the rim.</summary>
    static void DrawIceRing(MeshBuilder mesh, float lakeRadius, int ring)
    {
        float innerRadius = lakeRadius * ring / ringColours.Length;
        float outerRadius = lakeRadius * (ring + 1) / ringColours.Length;
        mesh.SetPaint(ringColours[ring].WithGloss(1));
        mesh.AddRevolved(segments: 72, edgeRadius: .001f, new(innerRadius, -.1f), new(outerRadius, -.1f), new(outerRadius, 0),
            new(innerRadius, 0));
    }

    /// <summary>Draws sky reflections on the ice.</summary>
    static void DrawReflections(MeshBuilder mesh, float lakeRadius)
    {
        // Radius of the lake for which the reflections are placed.
        const float DesignedLakeRadius = 9;
        Vector3 lakeScale = new(lakeRadius / DesignedLakeRadius, 1, lakeRadius / DesignedLakeRadius);
        DrawReflection(x: -3.4f, z: 1.8f, width: .8f, length: 5.2f);
        DrawReflection(x: -2.3f, z: 1.6f, width: .3f, length: 4.4f);
        DrawReflection(x: 3.6f, z: -1.6f, width: .9f, length: 4.6f);
        DrawReflection(x: 4.8f, z: -1.7f, width: .3f, length: 3.6f);

        void DrawReflection(float x, float z, float width, float length)
        {
            using var _ = mesh.PushTransform(new Vector3(x, .02f, z) * lakeScale, yaw: 34);
            mesh.SetPaint(gleam.WithGloss(1)).AddBox(new(width, .006f, length), edgeRadius: .002f, steps: 1);
        }
    }

    static void DrawSkateTracks(MeshBuilder mesh, float lakeRadius)
    {
        const int TrackCount = 9;
        const int AngleBetweenTracks = 137;
        mesh.SetPaint(pale.WithGloss(.8f));
        using var _ = mesh.PushScale(y: .25f);
        for (int i = 0; i < TrackCount; i++)
        {
            float trackRadius = lakeRadius * (.3f + .075f * i);
            mesh.AddArc(GetThickness, trackRadius, from: i * AngleBetweenTracks, length: 70 + 17 * (i % 4));
        }

        static float GetThickness(float t) => .055f * MathF.Sin(t * MathF.PI) + .004f;
    }

    static void DrawSnowRim(MeshBuilder mesh, float lakeRadius)
    {
        const int HeapCount = 44;
        mesh.SetPaint(snow.WithGloss(.2f));
        for (int i = 0; i < HeapCount; i++)
        {
            var direction = Angle.Direction(i * 360 / (float)HeapCount);
            float height = .34f + .16f * MathF.Sin(i * 2.4f);
            Vector3 position = new(direction.X * (lakeRadius + .3f), -.05f, direction.Y * (lakeRadius + .3f));
            mesh.AddSphere(position, new Vector3(.95f, height, .95f), detail: 5);
        }
    }

    /// <summary>Adds a tube along an arc around the centre of the lake.</summary>
    /// <param name="thickness">Returns the tube radius for a progress along the arc, from 0 to 1.</param>
    /// <param name="from">Start angle of the arc, in degrees.</param>
    /// <param name="length">Angular length of the arc, in degrees.</param>
    static void AddArc(this MeshBuilder mesh, Func<float, float> thickness, float radius, float from, float length)
    {
        var directions = Angle.DirectionsBetween(from, from + length, mesh.GetStepCount(14, min: 6));
        mesh.AddTube(6, thickness, [.. directions.Select(direction => new Vector3(direction.X * radius, .03f, direction.Y * radius))]);
    }
}
