namespace Mobbi;

/// <summary>Sky of a sub-scene, shown and hidden together with it.</summary>
public class Sky : Component
{
    /// <summary>
    /// Average colour of the sky. The background colour of the camera is interpolated between those of adjacent sub-scenes.
    /// </summary>
    public RgbaColour avgColor = new(.5f, .5f, .5f);

    /// <summary>Objects that make up the sky, including their descendants. If empty, this object.</summary>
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

    /// <summary>Sets the opacity of the whole sky. Translucent objects keep their relative opacity.</summary>
    /// <param name="alpha">Opacity from 0 to 1.</param>
    public void SetAlpha(float alpha)
    {
        foreach (var renderer in renderers) renderer.Properties.Set(Surface.Alpha, alpha);
        foreach (var (halo, strength) in halos) halo.Strength = strength * alpha;
    }

    /// <summary>Centres the sky horizontally on the camera, so that it stays in view.</summary>
    public void UpdatePosition()
    {
        if (Camera.Main is { } camera) Transform.Position = Transform.Position.With(x: camera.Transform.Position.X);
    }
}
