namespace Mobbi;

/// <summary>The sky of one sub-scene: it comes and goes with the view.</summary>
public class Sky : Component
{
    public Tint avgColor = new(.5f, .5f, .5f);

    /// <summary>All that hangs there; if nothing is said, whatever lies below its object.</summary>
    public List<SceneObject> skyGraphicComponents = [];

    readonly List<Renderer> renderers = [];
    bool renderersEnabled = true;

    /// <summary>What it comes to from far away.</summary>
    public Tint AvgColor
    {
        get => avgColor;
        set => avgColor = value;
    }

    public bool RenderersEnabled
    {
        get => renderersEnabled;
        set
        {
            renderersEnabled = value;
            foreach (var renderer in renderers) renderer.IsEnabled = value;
        }
    }

    public void SetAlpha(float alpha)
    {
        foreach (var renderer in renderers) renderer.Values.Set(Surface.Alpha, alpha);
    }

    protected override void OnCreated()
    {
        if (skyGraphicComponents.Count == 0) skyGraphicComponents.Add(Object);
        foreach (var thing in skyGraphicComponents) thing.GetAllBelow(renderers, inactive: true);
        // The view may have been told where it is before there was anything to hide.
        RenderersEnabled = renderersEnabled;
    }
}
