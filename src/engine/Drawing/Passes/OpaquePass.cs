using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>Render pass for opaque models, and then for the sky behind them.</summary>
sealed class OpaquePass(GL gl, ShaderCache shaders, ModelPass models, StencilMask mask) : IDisposable
{
    readonly SkyPass sky = new(gl, shaders);
    readonly MaskedModelPass maskedModels = new(gl, models, mask);

    /// <summary>Draws all opaque objects in the camera's view, and the sky.</summary>
    public void Draw(in RenderView view)
    {
        for (var variant = ShaderVariant.Lit; variant < ShaderVariant.Decal; variant++) models.Draw(variant, view.Queue[variant], view);
        bool hasSky = view.Camera is { Background: null, DrawsSky: true, SharesDepth: false };
        if (hasSky && view.TryStartDraw()) sky.Draw(view.Camera, view.Lighting);
        maskedModels.Draw(view);
    }

    public void Dispose() => sky.Dispose();
}
