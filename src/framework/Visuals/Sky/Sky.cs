namespace Mobbi;

/// <summary>Sky of a sub-scene. Shown and hidden together with the sub-scene.</summary>
public class Sky : Component
{
    /// <summary>Average colour of the sky, from which the background colour of the camera is interpolated.</summary>
    public RgbaColour avgColor = new(.5f, .5f, .5f);

    /// <summary>Objects that belong to the sky, with their descendants. If the list is empty, this object is used.</summary>
    public List<SceneObject> skyGraphicComponents = [];

    readonly List<Renderer> renderers = [];
    readonly List<(LampHalo Halo, float Strength)> halos = [];
    bool renderersEnabled = true;

    public bool RenderersEnabled
    {
        get => renderersEnabled;
        set
        {
            renderersEnabled = value;
            SetRenderersEnabled(value);
        }
    }

    protected override void OnCreated()
    {
        renderers.Clear();
        halos.Clear();
        if (skyGraphicComponents.Count == 0) skyGraphicComponents.Add(Object);
        foreach (var sceneObject in skyGraphicComponents)
        {
            sceneObject.GetAllInChildren(renderers, includeInactive: true);
            foreach (var halo in sceneObject.GetAllInChildren<LampHalo>(includeInactive: true)) halos.Add((halo, halo.Strength));
        }
        // RenderersEnabled may have been set before the list of renderers was created.
        SetRenderersEnabled(renderersEnabled);
    }

    public void SetRenderersEnabled(bool isEnabled)
    {
        foreach (var renderer in renderers) renderer.IsEnabled = isEnabled;
        foreach (var (halo, _) in halos) halo.IsEnabled = isEnabled;
    }

    /// <summary>Sets the opacity of the whole sky. Partly transparent objects keep their relative opacity.</summary>
    public void SetAlpha(float alpha)
    {
        foreach (var renderer in renderers) renderer.Properties.Set(Surface.Alpha, alpha);
        foreach (var (halo, strength) in halos) halo.Strength = strength * alpha;
    }

    /// <summary>Aligns the sky horizontally with the camera, so that it stays in view.</summary>
    public void UpdatePosition()
    {
        if (Camera.Main is { } camera) Transform.Position = Transform.Position.With(x: camera.Transform.Position.X);
    }
}
