using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>Draws the halos around lamps and glowing objects, which brighten the image behind them.</summary>
sealed class HaloPass(GL gl, ShaderCache shaders) : IDisposable
{
    // Height in radii at which a halo no longer fades out towards the ground.
    const float NoGround = 2;

    readonly ShaderProgram haloShader = shaders.Get("halo.vert", "halo.frag");

    // The shader calculates the corners of the halo.
    readonly uint emptyVertexArray = gl.GenVertexArray();

    /// <summary>Whether there may be a halo in the given lighting.</summary>
    public static bool IsNeeded(Lighting lighting) => lighting.LampLight != Vector3.Zero || Glow.All.Count > 0;

    /// <summary>Draws all halos in the view of a camera.</summary>
    public void Draw(in RenderView view)
    {
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.One);
        gl.Disable(EnableCap.CullFace);
        gl.BindVertexArray(emptyVertexArray);
        haloShader.Use();
        haloShader.Set("view", view.Matrix);
        for (int i = 0; i < LampHalo.All.Count; i++)
        {
            var halo = LampHalo.All[i];
            Draw(halo, halo.RadiusInWorld, view.Lighting.LampLight * halo.Strength, view.Camera);
        }
        for (int i = 0; i < Glow.All.Count; i++)
        {
            var glow = Glow.All[i];
            Draw(glow, glow.RadiusInWorld, glow.HaloLight, view.Camera);
        }
        gl.Enable(EnableCap.CullFace);
    }

    public void Dispose() => gl.DeleteVertexArray(emptyVertexArray);

    void Draw(Component source, float radius, Vector3 light, Camera camera)
    {
        bool isInLayer = (camera.LayerMask & 1u << source.Object.Layer) != 0;
        if (light == Vector3.Zero || !isInLayer || !camera.SharesWorldWith(source.Object)) return;
        var centre = source.Transform.Position;
        // At or below height 0, for example in the sea or in space, there is no ground.
        float height = centre.Y > 0 ? centre.Y / radius : NoGround;
        haloShader.Set("centre", centre);
        haloShader.Set("height", height);
        haloShader.Set("size", radius * camera.ProjectionScale * new Vector2(1 / camera.Aspect, 1));
        haloShader.Set("light", light);
        gl.DrawArrays(PrimitiveType.TriangleStrip, 0, 4);
    }
}
