using System.Runtime.CompilerServices;

namespace Toybox;

/// <summary>Base class for layouts, which arrange their direct children. A layout is updated only when something has changed.</summary>
public abstract class UiLayout : Component, IUiSized
{
    readonly List<UiRect> items = [];
    int lastState;

    internal override bool ReceivesUpdates => false;

    public UiRect Rect => Object.GetOrAdd<UiRect>();

    public UiInsets Padding { get; set; }

    /// <summary>Alignment of the children if there is free space.</summary>
    public Align Align { get; set; }

    public abstract float PreferredWidth { get; }

    public abstract float PreferredHeightAt(float width);

    /// <summary>Children that the layout arranges, in order. The list is reused.</summary>
    protected List<UiRect> Items
    {
        get
        {
            items.Clear();
            foreach (var child in Transform.ChildList)
                if (child.Object.IsActive && child.Object.Get<UiRect>() is { IgnoresLayout: false } item) items.Add(item);
            return items;
        }
    }

    /// <summary>Arranges all children.</summary>
    /// <param name="area">Area of the layout without its padding.</param>
    protected abstract void PlaceItems(List<UiRect> items, UiArea area);

    /// <summary>Adds the settings of the layout to a hash. The layout is updated whenever the hash changes.</summary>
    protected abstract void AddToHash(ref HashCode state);

    internal void Arrange()
    {
        if (HashState() == lastState) return;
        PlaceItems(Items, Rect.Area.Inset(Padding));
        lastState = HashState();
    }

    int HashState()
    {
        var state = new HashCode();
        state.Add(Rect.Area);
        state.Add(Padding);
        state.Add(Align);
        AddToHash(ref state);
        foreach (var item in Items)
        {
            state.Add(RuntimeHelpers.GetHashCode(item));
            state.Add(item.PreferredWidth);
            state.Add(item.PreferredHeight);
            state.Add(item.StretchWeight);
        }
        return state.ToHashCode();
    }
}
