namespace Mobbi.ConstructionSite;

/// <summary>The heap of earth around the hole. A tap on it makes the digger dig.</summary>
public sealed class DigMound : Component, IPointerDown, IPointerUp
{
    public const float High = .5f, Radius = 1.6f;

    const int Rings = 14, Spokes = 30;

    /// <summary>The share of the radius at which the rim is highest.</summary>
    const float Rim = .62f;

    static readonly Colour crust = new(0xB9783C), wet = new(0x5A3524);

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
            Shape(look.Mesh, value / 100);
        }
    }

    /// <summary>The height of the hole's middle at a depth.</summary>
    public static float BottomAt(float depth) => High * (1 - .94f * depth / 100);

    public void OnPointerDown(PointerEvent finger)
    {
        pointerTime = Time.Now;
        DigItController.Instance.PlayOneShot("stone_small");
        diggerArm.hole.dust.Transform.Position = finger.Point;
        diggerArm.hole.dust.Emit(2);
    }

    public void OnPointerUp(PointerEvent finger)
    {
        if (Time.Now - pointerTime < DiggerArm.ClickTrigger) diggerArm.CallTapDig();
    }

    static void Shape(LiveMesh mesh, float dug)
    {
        mesh.Clear();
        for (int ring = 0; ring <= Rings; ring++)
            for (int spoke = 0; spoke < Spokes; spoke++)
            {
                float share = ring / (float)Rings, lumps = MathF.Sin(spoke * MathF.Tau * 7 / Spokes + ring) * MathF.Sin(spoke * MathF.Tau * 3 / Spokes);
                float inside = 1 - Ease.InOutSine.At(Utils.Normalize(share, .25f, Rim)), outside = Ease.InOutSine.At(Utils.Normalize(share, Rim, 1));
                float height = float.Lerp(High, BottomAt(100 * dug), inside) * (1 - outside) * (1 + .14f * lumps * (1 - inside));
                var at = Angle.Way(360f * spoke / Spokes) * Radius * share * (1 + .04f * lumps);
                mesh.Points.Add(new(at.X, height - .01f, at.Y));
                mesh.Colours.Add(crust.Mix(wet, inside * (.25f + .75f * dug)));
                if (ring == Rings) continue;
                int here = ring * Spokes + spoke, next = ring * Spokes + (spoke + 1) % Spokes;
                mesh.Triangles.AddRange([here, next, next + Spokes, here, next + Spokes, here + Spokes]);
            }
        mesh.Changed();
    }
}
