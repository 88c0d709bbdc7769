using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>Render pass for halos around lamps and glowing objects, with additive blending.</summary>
sealed class HaloPass(GL gl, ShaderCache shaders) : IDisposable
{
    // Height of a halo above the ground, in halo radii, from which on it does not fade out towards the ground.
    const float NoGround = 2;

    readonly ShaderProgram haloShader = shaders.Get("halo.vert", "halo.frag");

    // Empty, because the vertex shader generates the corners of the halo.
    readonly uint emptyVertexArray = gl.GenVertexArray();

    /// <summary>Whether there are any lamps or glowing objects that could have a halo.</summary>
    public static bool IsNeeded(Lighting lighting) => lighting.LampLight != Vector3.Zero || Glow.All.Count > 0;

    /// <summary>Draws all halos in the camera's view.</summary>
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
        if (light == Vector3.Zero || !camera.Renders(source.Object)) return;
        var centre = source.Transform.Position;
        // There is no ground if the centre is at or below height 0, for example in the sea or in space.
        float height = centre.Y > 0 ? centre.Y / radius : NoGround;
        haloShader.Set("centre", centre);
        haloShader.Set("height", height);
        haloShader.Set("size", radius * camera.ProjectionScale * new Vector2(1 / camera.Aspect, 1));
        haloShader.Set("light", light);
        gl.DrawArrays(PrimitiveType.TriangleStrip, 0, 4);
    }
}
