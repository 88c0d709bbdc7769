namespace Mobbi.TrainSetGo;

/// <summary>Tells without a word how the battery is: glum and red when it is low, beaming and green when it is full.</summary>
public sealed class BatteryGauge : Component
{
    static readonly Colour[] colours =
        [Palette.Poppy, Palette.Poppy, Palette.Carrot, Palette.Honey, Palette.Lime, Palette.Lime.Mix(Palette.Leaf, .3f)];

    /// <summary>Knows the level, and whether the plug is in.</summary>
    public Animator animator = null!;

    /// <summary>From left to right, each with its origin at its left side.</summary>
    public ModelRenderer[] cells = [];

    /// <summary>A smile, unless it is turned over.</summary>
    public Transform mouth = null!;

    /// <summary>Seen while the plug is in.</summary>
    public SceneObject bolt = null!;

    protected override void OnLateUpdate()
    {
        float level = animator.GetFloat(ChargingProgressPanel_TWSH.chargeLevelHash), step = level * (colours.Length - 1);
        int below = Math.Min((int)step, colours.Length - 2);
        for (int i = 0; i < cells.Length; i++)
        {
            float filled = MathF.Min(level * cells.Length - i, 1);
            if (!(cells[i].IsEnabled = filled > .02f)) continue;
            (cells[i].Transform.LocalScale, cells[i].Colour) = (new(filled, 1, 1), colours[below].Mix(colours[below + 1], step - below));
        }
        float joy = (level - .45f) * 2;
        mouth.SetLocal(mouth.LocalPosition, Angle.Turn(0, 0, joy < 0 ? 180 : 0), new(1, .5f + MathF.Abs(joy), 1));
        bolt.IsActive = animator.GetBool(ChargingProgressPanel_TWSH.isChargingHash);
    }
}
