using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>Marks holes in the stencil buffer, and limits the following draw calls to the inside or the outside of these holes.</summary>
sealed class StencilMask(GL gl)
{
    const int HoleMark = 1;

    /// <summary>Removes all holes.</summary>
    public void Clear()
    {
        gl.ClearStencil(0);
        gl.Clear(ClearBufferMask.StencilBufferBit);
    }

    /// <summary>Turns everything that is drawn from now on into a hole, without showing it.</summary>
    public void BeginHoles()
    {
        gl.Enable(EnableCap.StencilTest);
        gl.StencilOp(StencilOp.Keep, StencilOp.Keep, StencilOp.Replace);
        gl.StencilFunc(StencilFunction.Always, HoleMark, 1);
        gl.ColorMask(false, false, false, false);
    }

    /// <summary>Shows what is drawn from now on again.</summary>
    public void EndHoles() => gl.ColorMask(true, true, true, true);

    /// <summary>Limits everything that is drawn from now on to the inside or the outside of the holes.</summary>
    public void LimitTo(MaskMode side)
    {
        gl.Enable(EnableCap.StencilTest);
        gl.StencilOp(StencilOp.Keep, StencilOp.Keep, StencilOp.Keep);
        gl.StencilFunc(side == MaskMode.Inside ? StencilFunction.Equal : StencilFunction.Notequal, HoleMark, 1);
    }

    /// <summary>Removes the limit, so that holes have no effect.</summary>
    public void Disable() => gl.Disable(EnableCap.StencilTest);
}
