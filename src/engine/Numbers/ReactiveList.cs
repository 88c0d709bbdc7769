using System.Collections.ObjectModel;
using R3;

namespace Toybox;

/// <summary>Observable list that emits added and removed items, after the list has changed.</summary>
public sealed class ReactiveList<T> : Collection<T>
{
    readonly Subject<T> added = new();
    readonly Subject<T> removed = new();
    readonly Subject<int> countChanged = new();

    public Observable<T> Added => added;

    public Observable<T> Removed => removed;

    /// <summary>Emits the new count whenever it changes. Does not emit the current count on subscription.</summary>
    public Observable<int> CountChanged => countChanged;

    protected override void InsertItem(int index, T item)
    {
        base.InsertItem(index, item);
        added.OnNext(item);
        countChanged.OnNext(Count);
    }

    protected override void RemoveItem(int index)
    {
        var item = this[index];
        base.RemoveItem(index);
        removed.OnNext(item);
        countChanged.OnNext(Count);
    }

    protected override void SetItem(int index, T item)
    {
        var old = this[index];
        base.SetItem(index, item);
        removed.OnNext(old);
        added.OnNext(item);
    }

    protected override void ClearItems()
    {
        if (Count == 0) return;
        T[] old = [.. this];
        base.ClearItems();
        foreach (var item in old) removed.OnNext(item);
        countChanged.OnNext(Count);
    }
}
