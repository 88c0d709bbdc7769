namespace Mobbi;

/// <summary>The sky of one sub-scene: it comes and goes with the view.</summary>
public class Sky : Component
{
    readonly List<Renderer> renderers = [];
    readonly List<(Halo Shine, float Strength)> shines = [];
    bool renderersEnabled = true;

    /// <summary>The average colour of the sky.</summary>
    public Tint avgColor = new(.5f, .5f, .5f);

    /// <summary>All that hangs there; if nothing is said, whatever lies below its object.</summary>
    public List<SceneObject> skyGraphicComponents = [];

    public bool RenderersEnabled
    {
        get => renderersEnabled;
        set => SetRenderersEnabled(renderersEnabled = value);
    }

    public void SetRenderersEnabled(bool b)
    {
        foreach (var renderer in renderers) renderer.IsEnabled = b;
        foreach (var (shine, _) in shines) shine.IsEnabled = b;
    }

    /// <summary>Fades all of it together; what was half clear stays so.</summary>
    public void SetAlpha(float alpha)
    {
        foreach (var renderer in renderers) renderer.Properties.Set(Surface.Alpha, alpha);
        foreach (var (shine, strength) in shines) shine.Strength = strength * alpha;
    }

    /// <summary>Puts it before the camera.</summary>
    public void UpdatePosition()
    {
        if (Camera.Main is { } camera) Transform.Position = Transform.Position.With(x: camera.Transform.Position.X);
    }

    protected override void OnCreated()
    {
        renderers.Clear();
        shines.Clear();
        if (skyGraphicComponents.Count == 0) skyGraphicComponents.Add(Object);
        foreach (var sceneObject in skyGraphicComponents)
        {
            sceneObject.GetAllBelow(renderers, inactive: true);
            foreach (var shine in sceneObject.GetAllBelow<Halo>(inactive: true)) shines.Add((shine, shine.Strength));
        }
        // The view may have been told where it is before there was anything to hide.
        RenderersEnabled = renderersEnabled;
    }
}
