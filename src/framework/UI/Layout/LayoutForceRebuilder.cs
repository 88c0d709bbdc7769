namespace Mobbi.UI;

/// <summary>Lays some rectangles out once more, when everything has taken its place for the first time.</summary>
public class LayoutForceRebuilder : Component
{
    public List<UiRect> layoutRoots = [];

    bool isDone;

    protected override void OnLateUpdate()
    {
        if (isDone) return;
        isDone = true;
        foreach (var root in layoutRoots) root.Rebuild();
    }
}
