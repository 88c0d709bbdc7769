namespace Quillmark.UI.Extensions;

/// <summary>Makes all children of its object draggable list items, including those added later.</summary>
public class ZeltReorderableListContent : Component
{
    readonly List<Transform> _cachedChildren = [];
    ZeltReorderableList? _extList;

    public void Init(ZeltReorderableList extList)
    {
        _extList = extList;
        _cachedChildren.Clear();
        Refresh(extList);
    }

    protected override void OnUpdate()
    {
        if (_extList is { } list && HasChanged()) Refresh(list);
    }

    bool HasChanged()
    {
        var children = Transform.Children;
        if (children.Count != _cachedChildren.Count) return true;
        for (int i = 0; i < children.Count; i++)
            if (children[i] != _cachedChildren[i]) return true;
        return false;
    }

    void Refresh(ZeltReorderableList list)
    {
        foreach (var child in Transform.Children)
            if (!_cachedChildren.Contains(child)) child.Object.GetOrAdd<ZeltReorderableListElement>().Init(list);
        _cachedChildren.Clear();
        _cachedChildren.AddRange(Transform.Children);
    }
}
