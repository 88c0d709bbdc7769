namespace Mobbi.UI;

/// <summary>Forces the given layouts to be rebuilt once, at the end of the first frame.</summary>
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
