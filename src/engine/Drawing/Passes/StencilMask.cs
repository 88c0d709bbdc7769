using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>Stencil mask: marks holes in the stencil buffer, and clips drawing to the inside or outside of the holes.</summary>
sealed class StencilMask(GL gl)
{
    const int HoleMark = 1;

    /// <summary>Removes all holes from the stencil buffer.</summary>
    public void Clear()
    {
        gl.ClearStencil(0);
        gl.Clear(ClearBufferMask.StencilBufferBit);
    }

    /// <summary>
    /// Starts marking holes: until <see cref="EndHoles"/>, everything is drawn to the stencil buffer instead of the image.
    /// </summary>
    public void BeginHoles()
    {
        gl.Enable(EnableCap.StencilTest);
        gl.StencilOp(StencilOp.Keep, StencilOp.Keep, StencilOp.Replace);
        gl.StencilFunc(StencilFunction.Always, HoleMark, 1);
        gl.ColorMask(false, false, false, false);
    }

    /// <summary>
    /// Makes draw calls change the image again. They still mark holes until <see cref="LimitTo"/> or <see cref="Disable"/> is called.
    /// </summary>
    public void EndHoles() => gl.ColorMask(true, true, true, true);

    /// <summary>Clips all subsequent drawing to the inside or outside of the holes.</summary>
    public void LimitTo(MaskMode side)
    {
        gl.Enable(EnableCap.StencilTest);
        gl.StencilOp(StencilOp.Keep, StencilOp.Keep, StencilOp.Keep);
        gl.StencilFunc(side == MaskMode.Inside ? StencilFunction.Equal : StencilFunction.Notequal, HoleMark, 1);
    }

    /// <summary>Stops clipping to the holes, by disabling the stencil test.</summary>
    public void Disable() => gl.Disable(EnableCap.StencilTest);
}
