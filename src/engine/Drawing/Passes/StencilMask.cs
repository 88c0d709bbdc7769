using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>Marks holes in the stencil buffer, and restricts drawing to the inside or outside of the holes.</summary>
sealed class StencilMask(GL gl)
{
    const int HoleMark = 1;

    /// <summary>Removes all holes.</summary>
    public void Clear()
    {
        gl.ClearStencil(0);
        gl.Clear(ClearBufferMask.StencilBufferBit);
    }

    /// <summary>Marks everything that is drawn until <see cref="EndHoles"/> as a hole. The image does not change.</summary>
    public void BeginHoles()
    {
        gl.Enable(EnableCap.StencilTest);
        gl.StencilOp(StencilOp.Keep, StencilOp.Keep, StencilOp.Replace);
        gl.StencilFunc(StencilFunction.Always, HoleMark, 1);
        gl.ColorMask(false, false, false, false);
    }

    /// <summary>Ends the marking of holes, so that drawing changes the image again.</summary>
    public void EndHoles() => gl.ColorMask(true, true, true, true);

    /// <summary>Restricts all following draw calls to the inside or outside of the holes.</summary>
    public void LimitTo(MaskMode side)
    {
        gl.Enable(EnableCap.StencilTest);
        gl.StencilOp(StencilOp.Keep, StencilOp.Keep, StencilOp.Keep);
        gl.StencilFunc(side == MaskMode.Inside ? StencilFunction.Equal : StencilFunction.Notequal, HoleMark, 1);
    }

    /// <summary>Removes the restriction to the inside or outside of the holes.</summary>
    public void Disable() => gl.Disable(EnableCap.StencilTest);
}
