using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>
/// Prepares scenes that are loaded but not shown yet: uploads their assets and warms up their shaders, spread over several frames.
/// </summary>
sealed class WaitingScenes(GL gl, RenderResources resources, CameraRenderer cameras, Quality quality) : IDisposable
{
    // The size does not matter, because the image is never shown.
    readonly Framebuffer framebuffer = new(gl, width: 2, height: 2, quality with { HasDepthOfField = false });

    // The warm-up takes a whole frame, so it must not delay a portrait or make a transition stutter.
    static bool IsOtherWorkPending => Portrait.IsAnyPending || SceneCameras.IsAnySliding;

    /// <summary>
    /// Uploads the next meshes and textures of all waiting scenes. Once a scene is fully uploaded, draws its objects to warm up their
    /// shaders.
    /// </summary>
    public void Prepare()
    {
        for (int i = 0; i < Scenes.Loaded.Count; i++)
        {
            if (Scenes.Loaded[i] is not { IsOnScreen: false, UploadQueue: { } uploads } scene) continue;
            uploads.UploadNext(resources);
            if (uploads is { IsDone: true, WarmUp.IsDone: false } && !IsOtherWorkPending) WarmUpShaders(scene, uploads);
        }
    }

    public void Dispose() => framebuffer.Dispose();

    void WarmUpShaders(Scene scene, UploadQueue uploads)
    {
        resources.Ui.IsWarmUp = true;
        try { DrawObjects(scene, uploads); }
        finally { resources.Ui.IsWarmUp = false; }
    }

    void DrawObjects(Scene scene, UploadQueue uploads)
    {
        uploads.WarmUp.Begin();
        for (int i = 0; i < Camera.All.Count; i++)
        {
            var camera = Camera.All[i];
            bool drawsToScreen = camera is { RenderTarget: null, LayerMask: not 0 };
            if (drawsToScreen && camera.Object.Scene == scene) cameras.WarmUpShaders(camera, framebuffer, uploads.WarmUp, uploads.Sprites);
        }
        uploads.WarmUp.End();
    }
}
