namespace Mobbi.UI;

/// <summary>Forces a rebuild of the given layout groups at the end of the first frame.</summary>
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
