using System.Runtime.CompilerServices;

namespace Toybox;

/// <summary>Base class for layouts, which arrange their direct children. Updates only when something has changed.</summary>
public abstract class UiLayout : Component, IUiSized
{
    readonly List<UiRect> items = [];

    // Hash of all settings and sizes after the last arrangement.
    int arrangedState;

    internal override bool ReceivesUpdates => false;

    public UiRect Rect => Object.GetOrAdd<UiRect>();

    public UiInsets Padding { get; set; }

    /// <summary>Alignment of the children within free space.</summary>
    public Align Align { get; set; }

    public abstract float PreferredWidth { get; }

    public abstract float PreferredHeightAt(float width);

    /// <summary>Returns the children that the layout arranges, in order. The list is reused by the next call.</summary>
    protected List<UiRect> CollectItems()
    {
        items.Clear();
        foreach (var child in Transform.ChildList)
            if (child.Object.IsActive && child.Object.Get<UiRect>() is { IgnoresLayout: false } item) items.Add(item);
        return items;
    }

    /// <summary>Arranges the children within the layout.</summary>
    /// <param name="area">Layout area without its padding.</param>
    /// <param name="items">Children to arrange, in order.</param>
    protected abstract void PlaceItems(List<UiRect> items, UiArea area);

    /// <summary>Adds the layout's settings to a hash. A changed hash triggers a layout update.</summary>
    protected abstract void AddToHash(ref HashCode state);

    internal void Arrange()
    {
        bool hasChanged = ComputeStateHash() != arrangedState;
        if (!hasChanged) return;
        PlaceItems(CollectItems(), Rect.Area.Inset(Padding));
        // The new sizes can change the preferred heights, which belong to the state.
        arrangedState = ComputeStateHash();
    }

    int ComputeStateHash()
    {
        var state = new HashCode();
        state.Add(Rect.Area);
        state.Add(Padding);
        state.Add(Align);
        AddToHash(ref state);
        foreach (var item in CollectItems())
        {
            state.Add(RuntimeHelpers.GetHashCode(item));
            state.Add(item.PreferredWidth);
            state.Add(item.PreferredHeight);
            state.Add(item.StretchWeight);
        }
        return state.ToHashCode();
    }
}
