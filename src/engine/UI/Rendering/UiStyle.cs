namespace Toybox;

/// <summary>Appearance that UI elements inherit from their parents: tint, press animation and sorting order.</summary>
/// <param name="PressTransform">World-space matrix that scales the content of pressed buttons.</param>
/// <param name="Order">Sorting order, which determines the drawing pass.</param>
readonly record struct UiStyle(RgbaColour Tint, Matrix4x4 PressTransform, int Order)
{
    /// <summary>Default appearance, for a UI element without a parent.</summary>
    public static readonly UiStyle Default = new(RgbaColour.White, Matrix4x4.Identity, Order: 0);

    /// <summary>Returns the appearance of a child element: this one, with any overrides by the child's own components.</summary>
    public UiStyle ForChild(UiRect child)
    {
        var style = this;
        var components = child.Object.Components;
        for (int i = 0; i < components.Count; i++)
        {
            if (!components[i].IsActiveAndEnabled) continue;
            style = components[i] switch
            {
                UiGroup group => style with { Tint = style.Tint.WithAlpha(style.GetAlphaIn(group)) },
                UiOrder order => style with { Order = order.SortingOrder },
                UiControl control => style.AppliedTo(control, child),
                _ => style,
            };
        }
        return style;
    }

    float GetAlphaIn(UiGroup group) => group.IgnoresParentGroups ? group.Alpha : Tint.Alpha * group.Alpha;

    // Returns the appearance of a control. While it is pressed or disabled, its size and colour are different.
    UiStyle AppliedTo(UiControl control, UiRect rect)
    {
        var (scale, tint) = control.Appearance;
        var style = this with { Tint = Tint * tint };
        var toWorld = rect.Transform.LocalToWorld;
        if (scale == 1 || !Matrix4x4.Invert(toWorld, out var fromWorld)) return style;
        var press = fromWorld * Matrix4x4.CreateScale(scale, scale, 1, new(rect.Area.Centre, 0)) * toWorld;
        return style with { PressTransform = press * PressTransform };
    }
}
