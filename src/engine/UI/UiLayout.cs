using System.Runtime.CompilerServices;

namespace Toybox;

/// <summary>Gives the rectangles right below it their places. It does so again only when something has changed.</summary>
public abstract class UiLayout : Component, IUiSized
{
    readonly List<UiRect> items = [];
    int lastState;

    internal override bool ReceivesUpdates => false;

    public UiRect Rect => Object.GetOrAdd<UiRect>();

    public UiInsets Padding { get; set; }

    /// <summary>Where the items stand if there is more room than they need.</summary>
    public Align Align { get; set; }

    public abstract float PreferredWidth { get; }

    public abstract float PreferredHeightAt(float width);

    /// <summary>Those that it places now, in their order.</summary>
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

    protected abstract void PlaceItems(List<UiRect> items, UiArea room);

    /// <summary>Adds what its places depend on.</summary>
    protected abstract void AddToHash(ref HashCode state);

    internal void Arrange()
    {
        if (State() == lastState) return;
        PlaceItems(Items, Rect.Area.Inset(Padding));
        lastState = State();
    }

    int State()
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
