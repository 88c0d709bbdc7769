namespace Toybox;

/// <summary>
/// Base class for UI elements that a layout can move and resize. Defines their preferred size and their share of the free space.
/// </summary>
public abstract class UiLayoutItem : Component
{
    private protected UiLayoutItem() { }

    /// <summary>Current width, in canvas units.</summary>
    public abstract float Width { get; set; }

    /// <summary>Preferred width in layouts, in canvas units. Null for the width of the content.</summary>
    public float? RequestedWidth { get; set; }

    /// <summary>Preferred height in layouts, in canvas units. Null for the height of the content.</summary>
    public float? RequestedHeight { get; set; }

    /// <summary>Stretch weight: relative share of the free space in a row or column. With 0, the element is not stretched.</summary>
    public float StretchWeight { get; set; }

    /// <summary>Whether the element is excluded from its parent's layout.</summary>
    public bool IgnoresLayout { get; set; }

    /// <summary>Whether the width adapts automatically to the content.</summary>
    public bool FitsWidth { get; set; }

    /// <summary>Whether the height adapts automatically to the content.</summary>
    public bool FitsHeight { get; set; }

    /// <summary>Preferred width for layouts: <see cref="RequestedWidth"/> if it is set, otherwise the width of the content.</summary>
    public float PreferredWidth => RequestedWidth ?? Object.Get<IUiSized>()?.PreferredWidth ?? OwnSize.X;

    /// <summary>
    /// Preferred height for layouts at the current width: <see cref="RequestedHeight"/> if it is set, otherwise the height of the content.
    /// </summary>
    public float PreferredHeight => PreferredHeightAt(Width);

    /// <summary>Size set by code, before any changes by layouts.</summary>
    internal Vector2 OwnSize { get; private protected set; } = new(100);

    /// <summary>
    /// Returns the preferred height for layouts at a given width: <see cref="RequestedHeight"/> if it is set, otherwise the height of the
    /// content.
    /// </summary>
    public float PreferredHeightAt(float width) => RequestedHeight ?? Object.Get<IUiSized>()?.PreferredHeightAt(width) ?? OwnSize.Y;
}
