namespace Mobbi.ConstructionSite;

/// <summary>Component for the mound of earth with the hole in its centre. A tap makes the digger dig.</summary>
public sealed class DigMound : Component, IPointerDown, IPointerUp
{
    public const float Height = .5f;
    public const float Radius = 1.6f;

    const int RingCount = 30;
    const int SpokeCount = 72;

    /// <summary>Distance from the centre at which the mound is highest, as a fraction of its radius.</summary>
    const float RimFraction = .62f;

    static readonly Colour crust = new(0xA8683C);
    static readonly Colour deep = new(0x54301F);
    static readonly Colour seam = new(0xE0AC70);
    static readonly Colour dry = new(0xE2B878);

    public DiggerArm diggerArm = null!;
    public MeshRenderer meshRenderer = null!;

    double pointerTime;

    /// <summary>Depth of the hole in percent. At 0, the hole is completely filled in.</summary>
    public float DepthPercent
    {
        get;
        set
        {
            field = value;
            UpdateMesh(meshRenderer.Mesh, value / 100);
        }
    }

    /// <summary>Returns the height of the bottom of the hole in the mound for a depth in percent.</summary>
    public static float GetBottomHeight(float depthPercent) => Height * (1 - .94f * depthPercent / 100);

    public void OnPointerDown(PointerEvent pointer)
    {
        pointerTime = Time.Now;
        DigItController.Instance.PlayOneShot("stone_small");
        diggerArm.hole.dust.Transform.Position = pointer.WorldPosition;
        diggerArm.hole.dust.Emit(2);
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (Time.Now - pointerTime < DiggerArm.MaxClickSeconds) diggerArm.CallTapDig();
    }

    /// <summary>Rebuilds the mesh of the mound: a round grid of rings and spokes.</summary>
    /// <param name="depthFraction">Depth of the hole, from 0 to 1.</param>
    static void UpdateMesh(DynamicMesh mesh, float depthFraction)
    {
        mesh.Clear();
        for (int ring = 0; ring <= RingCount; ring++)
            for (int spoke = 0; spoke < SpokeCount; spoke++)
            {
                AddVertex(mesh, ring, spoke, depthFraction);
                if (ring < RingCount) AddQuad(mesh, ring, spoke);
            }
        mesh.ApplyChanges();
    }

    static void AddVertex(DynamicMesh mesh, int ring, int spoke, float depthFraction)
    {
        float angle = spoke * MathF.Tau / SpokeCount;
        float radiusFraction = ring / (float)RingCount;
        mesh.Vertices.Add(GetPosition(spoke, angle, radiusFraction, depthFraction));
        mesh.Colours.Add(GetColour(ring, spoke, GetLumps(angle, radiusFraction), radiusFraction, depthFraction));
    }

    static Vector3 GetPosition(int spoke, float angle, float radiusFraction, float depthFraction)
    {
        float lumps = GetLumps(angle, radiusFraction);
        float clods = GetClods(angle, radiusFraction);
        float roughness = (.1f * lumps + .07f * clods) * (1 - GetHoleProgress(radiusFraction));
        float height = GetSmoothHeight(radiusFraction, depthFraction) * (1 + roughness);
        float unevenness = 1 + .03f * lumps + .02f * clods * radiusFraction;
        var position = Angle.Direction(360f * spoke / SpokeCount) * Radius * radiusFraction * unevenness;
        return new(position.X, height - .01f, position.Y);
    }

    static Colour GetColour(int ring, int spoke, float lumps, float radiusFraction, float depthFraction)
    {
        // Large factors make the sine vary irregularly from vertex to vertex.
        const int RingFactor = 61;
        const int SpokeFactor = 149;
        float grain = MathF.Sin(RingFactor * ring + SpokeFactor * spoke * spoke);
        float slopeProgress = GetSlopeProgress(radiusFraction);
        float dryness = Math.Clamp(.55f * slopeProgress * slopeProgress + .05f * grain, 0, 1);
        var earth = GetEarthColour(GetHoleProgress(radiusFraction) * depthFraction + .03f * lumps + .06f * grain);
        return earth.Mix(dry, dryness);
    }

    /// <summary>Returns the progress from the rim (0) to the bottom of the hole (1).</summary>
    /// <param name="radiusFraction">Distance from the centre, as a fraction of the mound's radius.</param>
    static float GetHoleProgress(float radiusFraction) => 1 - Ease.InOutSine.Evaluate(Utils.Normalize(radiusFraction, .2f, RimFraction));

    /// <summary>Returns the progress from the rim (0) to the outer edge of the mound (1).</summary>
    /// <param name="radiusFraction">Distance from the centre, as a fraction of the mound's radius.</param>
    static float GetSlopeProgress(float radiusFraction) => Ease.InOutSine.Evaluate(Utils.Normalize(radiusFraction, RimFraction, 1));

    /// <summary>Returns the height of the mound without its unevenness.</summary>
    /// <param name="radiusFraction">Distance from the centre, as a fraction of the mound's radius.</param>
    static float GetSmoothHeight(float radiusFraction, float depthFraction) =>
        float.Lerp(Height, GetBottomHeight(100 * depthFraction), GetHoleProgress(radiusFraction)) * (1 - GetSlopeProgress(radiusFraction));

    /// <summary>Returns the large-scale unevenness of the mound at a point, from -1 to 1.</summary>
    /// <param name="radiusFraction">Distance from the centre, as a fraction of the mound's radius.</param>
    static float GetLumps(float angle, float radiusFraction) =>
        .6f * MathF.Sin(3 * angle + 1) + .4f * MathF.Sin(5 * angle + 7 * radiusFraction);

    /// <summary>Returns the small-scale unevenness of the mound at a point, from -1.6 to 1.6.</summary>
    /// <param name="radiusFraction">Distance from the centre, as a fraction of the mound's radius.</param>
    static float GetClods(float angle, float radiusFraction)
    {
        float smallClods = MathF.Sin(8 * angle - 9 * radiusFraction);
        return MathF.Sin(4 * angle + 9 * radiusFraction) * MathF.Sin(14 * radiusFraction + 3 * angle) + .6f * smallClods;
    }

    /// <summary>
    /// Adds the two triangles between a vertex of the mound, the next vertex on its ring, and their neighbours on the next ring.
    /// </summary>
    static void AddQuad(DynamicMesh mesh, int ring, int spoke)
    {
        int current = ring * SpokeCount + spoke;
        int next = ring * SpokeCount + (spoke + 1) % SpokeCount;
        mesh.Triangles.AddRange([current, next, next + SpokeCount, current, next + SpokeCount, current + SpokeCount]);
    }

    /// <summary>Returns the colour of the earth at the given depth in the hole, with two pale seams.</summary>
    /// <param name="depth">Depth in the hole, from 0 at the rim to 1 at the bottom.</param>
    static Colour GetEarthColour(float depth)
    {
        float seamStrength = MathF.Max(1 - MathF.Abs(depth - .17f) / .05f, 1 - MathF.Abs(depth - .5f) / .06f);
        return crust.Mix(deep, Math.Clamp(1.1f * depth, 0, 1)).Mix(seam, .3f * Math.Clamp(seamStrength, 0, 1));
    }
}
