namespace Mobbi.ConstructionSite;

/// <summary>The heap of earth around the hole. A tap on it makes the digger dig.</summary>
public sealed class DigMound : Component, IPointerDown, IPointerUp
{
    public const float Height = .5f;
    public const float Radius = 1.6f;

    const int RingCount = 30;
    const int SpokeCount = 72;

    /// <summary>The share of the radius at which the rim is highest.</summary>
    const float RimFraction = .62f;

    static readonly Colour crust = new(0xA8683C);
    static readonly Colour deep = new(0x54301F);
    static readonly Colour seam = new(0xE0AC70);
    static readonly Colour dry = new(0xE2B878);

    public DiggerArm diggerArm = null!;
    public MeshRenderer look = null!;

    double pointerTime;

    /// <summary>0 is filled to the rim, 100 dug out.</summary>
    public float Depth
    {
        get;
        set
        {
            field = value;
            UpdateMesh(look.Mesh, value / 100);
        }
    }

    /// <summary>The height of the hole's middle at a depth.</summary>
    public static float BottomHeightAt(float depth) => Height * (1 - .94f * depth / 100);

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

    static void UpdateMesh(DynamicMesh mesh, float dug)
    {
        mesh.Clear();
        for (int ring = 0; ring <= RingCount; ring++)
            for (int spoke = 0; spoke < SpokeCount; spoke++)
            {
                float angle = spoke * MathF.Tau / SpokeCount;
                float progress = ring / (float)RingCount;
                float lumps = .6f * MathF.Sin(3 * angle + 1) + .4f * MathF.Sin(5 * angle + 7 * progress);
                float clods = MathF.Sin(4 * angle + 9 * progress) * MathF.Sin(14 * progress + 3 * angle)
                    + .6f * MathF.Sin(8 * angle - 9 * progress);
                float inside = 1 - Ease.InOutSine.Evaluate(Utils.Normalize(progress, .2f, RimFraction));
                float outside = Ease.InOutSine.Evaluate(Utils.Normalize(progress, RimFraction, 1));
                float height = float.Lerp(Height, BottomHeightAt(100 * dug), inside) * (1 - outside)
                    * (1 + (.1f * lumps + .07f * clods) * (1 - inside));
                var position =
                    Angle.Direction(360f * spoke / SpokeCount) * Radius * progress * (1 + .03f * lumps + .02f * clods * progress);
                mesh.Vertices.Add(new(position.X, height - .01f, position.Y));
                float grain = MathF.Sin(61 * ring + 149 * spoke * spoke);
                mesh.Colours.Add(EarthColourAt(inside * dug + .03f * lumps + .06f * grain)
                    .Mix(dry, Math.Clamp(.55f * outside * outside + .05f * grain, 0, 1)));
                if (ring == RingCount) continue;
                int here = ring * SpokeCount + spoke;
                int next = ring * SpokeCount + (spoke + 1) % SpokeCount;
                mesh.Triangles.AddRange([here, next, next + SpokeCount, here, next + SpokeCount, here + SpokeCount]);
            }
        mesh.Upload();
    }

    /// <param name="depth">From 0 at the rim to 1 at the bottom. Two pale seams run through the earth.</param>
    static Colour EarthColourAt(float depth)
    {
        float pale = MathF.Max(1 - MathF.Abs(depth - .17f) / .05f, 1 - MathF.Abs(depth - .5f) / .06f);
        return crust.Mix(deep, Math.Clamp(1.1f * depth, 0, 1)).Mix(seam, .3f * Math.Clamp(pale, 0, 1));
    }
}
