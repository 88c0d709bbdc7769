namespace Mobbi.ConstructionSite;

/// <summary>Builds the surface mesh of a round mound of earth with a hole in its centre. The vertices lie on concentric rings.</summary>
static class MoundSurface
{
    public const float Height = .5f;
    public const float Radius = 1.6f;

    const int RingCount = 30;
    const int SpokeCount = 72;

    static readonly Colour crust = new(0xA8683C);
    static readonly Colour deepEarth = new(0x54301F);
    static readonly Colour paleSeam = new(0xE0AC70);
    static readonly Colour dryEarth = new(0xE2B878);

    /// <summary>Returns the height of the hole's bottom, in units.</summary>
    /// <param name="depth">Depth of the hole, from 0 (completely filled in) to 1.</param>
    public static float GetBottomHeight(float depth) => Height * (1 - .94f * depth);

    /// <summary>Rebuilds the mesh of the mound for the given depth of its hole.</summary>
    /// <param name="depth">Depth of the hole, from 0 (completely filled in) to 1.</param>
    public static void Rebuild(DynamicMesh mesh, float depth)
    {
        mesh.Clear();
        for (int ring = 0; ring <= RingCount; ring++)
            for (int spoke = 0; spoke < SpokeCount; spoke++)
            {
                var point = new SurfacePoint(ring, spoke);
                mesh.Vertices.Add(point.GetPosition(depth));
                mesh.Colours.Add(point.GetColour(depth));
                if (ring < RingCount) AddQuad(mesh, ring, spoke);
            }
        mesh.ApplyChanges();
    }

    /// <summary>Adds the quad between two adjacent rings and two adjacent spokes, as two triangles.</summary>
    static void AddQuad(DynamicMesh mesh, int ring, int spoke)
    {
        int current = ring * SpokeCount + spoke;
        int next = ring * SpokeCount + (spoke + 1) % SpokeCount;
        mesh.Triangles.AddRange([current, next, next + SpokeCount, current, next + SpokeCount, current + SpokeCount]);
    }

    /// <summary>Returns the colour of the earth at a depth inside the hole, including two layers of pale earth.</summary>
    /// <param name="depth">Depth below the rim, from 0 to 1.</param>
    static Colour GetEarthColour(float depth)
    {
        float seamStrength = MathF.Max(1 - MathF.Abs(depth - .17f) / .05f, 1 - MathF.Abs(depth - .5f) / .06f);
        return crust.Mix(deepEarth, Math.Clamp(1.1f * depth, 0, 1)).Mix(paleSeam, .3f * Math.Clamp(seamStrength, 0, 1));
    }

    /// <summary>Vertex on the surface of the mound, at the intersection of a ring and a spoke.</summary>
    readonly struct SurfacePoint
    {
        /// <summary>Distance from the centre to the rim, the highest part of the mound, as a fraction of the mound's radius.</summary>
        const float RimDistance = .62f;

        readonly Vector2 direction;
        readonly float distance;

        /// <summary>Progress from the rim of the hole (0) to its bottom (1).</summary>
        readonly float holeProgress;

        /// <summary>Progress along the outer slope, from 0 at the rim to 1 at the edge of the mound.</summary>
        readonly float slopeProgress;

        /// <summary>Large bumps of the surface, from -1 to 1.</summary>
        readonly float lumps;

        /// <summary>Small bumps of the surface, from -1.6 to 1.6.</summary>
        readonly float clods;

        /// <summary>Per-vertex colour noise, from -1 to 1.</summary>
        readonly float grain;

        public SurfacePoint(int ring, int spoke)
        {
            float angle = spoke * MathF.Tau / SpokeCount;
            direction = Angle.Direction(360f * spoke / SpokeCount);
            distance = ring / (float)RingCount;
            holeProgress = 1 - Ease.InOutSine.Evaluate(Utils.Normalize(distance, .2f, RimDistance));
            slopeProgress = Ease.InOutSine.Evaluate(Utils.Normalize(distance, RimDistance, 1));
            lumps = .6f * MathF.Sin(3 * angle + 1) + .4f * MathF.Sin(5 * angle + 7 * distance);
            clods = MathF.Sin(4 * angle + 9 * distance) * MathF.Sin(14 * distance + 3 * angle) + .6f * MathF.Sin(8 * angle - 9 * distance);
            grain = MathF.Sin(61 * ring + 149 * spoke * spoke);
        }

        public Vector3 GetPosition(float depth)
        {
            float smoothHeight = float.Lerp(Height, GetBottomHeight(depth), holeProgress) * (1 - slopeProgress);
            // Bumps fade out towards the bottom of the hole.
            float roughness = (.1f * lumps + .07f * clods) * (1 - holeProgress);
            float radius = Radius * distance * (1 + .03f * lumps + .02f * clods * distance);
            return new(direction.X * radius, smoothHeight * (1 + roughness) - .01f, direction.Y * radius);
        }

        public Colour GetColour(float depth)
        {
            float dryness = Math.Clamp(.55f * slopeProgress * slopeProgress + .05f * grain, 0, 1);
            return GetEarthColour(holeProgress * depth + .03f * lumps + .06f * grain).Mix(dryEarth, dryness);
        }
    }
}
