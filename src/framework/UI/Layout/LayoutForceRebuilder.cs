namespace Mobbi.UI;

/// <summary>Rebuilds the given layout groups once, at the end of the first frame.</summary>
public class LayoutForceRebuilder : Component
{
    public List<UiRect> layoutRoots = [];

    bool isDone;

    protected override void OnLateUpdate()
    {
        if (isDone) return;
        isDone = true;
        foreach (var root in layoutRoots) root.UpdateLayout();
    }
}
