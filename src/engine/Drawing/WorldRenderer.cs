using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>
/// Draws a stage: what the sun and the sky see, then toys, sky, printed pictures, water and glass, and the shine of lamps.
/// </summary>
public sealed class WorldRenderer
{
    // Half the width of a shadow's soft edge, in units.
    const float Penumbra = .15f;

    static readonly string[] lampAt = ["lampAt[0]", "lampAt[1]", "lampAt[2]", "lampAt[3]"],
        lampLight = ["lampLight[0]", "lampLight[1]", "lampLight[2]", "lampLight[3]"];

    readonly GL gl;
    readonly Quality quality;
    readonly MeshStore meshes;
    readonly SheetStore sheets;
    readonly Selection chosen;
    readonly ShaderProgram[] toys;
    readonly ShaderProgram depth, sky, halo;
    readonly DepthMap sunMap;
    readonly ShadeMap shadeMap;
    readonly uint noVertices;
    Stage? last;
    int frame;
    Mood mood = Moods.Day;

    public WorldRenderer(GL gl, Quality quality)
    {
        (this.gl, this.quality, meshes, sheets, chosen) = (gl, quality, new(gl, quality.Portion), new(gl, quality.Print), new(quality));
        string Defines(Shading shading) => $"#define SUN_LOOKS {quality.SunLooks}\n#define {shading.ToString().ToUpperInvariant()}";
        toys = [.. Enum.GetValues<Shading>().Select(shading => new ShaderProgram(gl, "toy.vert", "toy.frag", Defines(shading)))];
        depth = new(gl, "depth.vert", "depth.frag");
        sky = new(gl, "screen.vert", "sky.frag");
        halo = new(gl, "halo.vert", "halo.frag");
        sunMap = new(gl, quality.SunMap);
        shadeMap = new(gl, quality.ShadeMap);
        noVertices = gl.GenVertexArray();
        if (quality.Portion > 0) Heap.Keep();
    }

    /// <summary>What the last frame drew, for those who measure.</summary>
    public (int Parts, int Meshes, int Triangles) Drawn => Enum.GetValues<Shading>().Select(shading => chosen[shading])
        .Aggregate((0, 0, 0), (sum, list) => (sum.Item1 + list.Copies, sum.Item2 + list.Entries.Count, sum.Item3 + list.Triangles));

    /// <summary>Draws what a camera sees of the world. It only reads: play is the same with pictures and without.</summary>
    public void Draw(Camera camera, uint target, int width, int height)
    {
        var stage = Stage.Nearest(camera.Transform.Position);
        mood = stage?.Mood ?? Moods.Day;
        var shaded = stage is null ? default : new Bounds(stage.Shaded.Low + stage.Transform.Position, stage.Shaded.High + stage.Transform.Position);
        // Never both in one frame where they are not due in every frame.
        bool isNew = stage != last, sunDue = isNew || frame % quality.SunEvery == 0,
            shadeDue = isNew || (frame + 1) % quality.ShadeEvery == 0;
        (last, frame) = (stage, frame + 1);
        View view = new(camera, width, height);
        chosen.Choose(Sight.Renderers, mood, shaded, view, shadows: sunDue || shadeDue);

        gl.Enable(EnableCap.DepthTest);
        gl.Enable(EnableCap.CullFace);
        gl.Disable(EnableCap.Blend);
        Matrix4x4 toSun = DepthMap.Around(shaded, mood.SunWay, quality.SunMap),
            toSky = DepthMap.Around(shaded, Vector3.UnitY, quality.ShadeMap);
        if (sunDue) DrawSunMap(toSun);
        if (shadeDue) DrawShadeMap(toSky);
        sunMap.Bind(0);
        shadeMap.Bind(1);

        gl.BindFramebuffer(FramebufferTarget.Framebuffer, target);
        gl.Viewport(0, 0, (uint)width, (uint)height);
        gl.Clear(ClearBufferMask.DepthBufferBit);
        for (var shading = Shading.Lit; shading < Shading.Print; shading++)
        {
            if (chosen[shading].Entries.Count == 0) continue;
            Prepare(toys[(int)shading], camera, view, toSun, toSky);
            meshes.Draw(chosen[shading]);
        }
        DrawSky(camera);

        gl.Enable(EnableCap.Blend);
        // The picture itself stays opaque.
        gl.BlendFuncSeparate(BlendingFactor.SrcAlpha, BlendingFactor.OneMinusSrcAlpha, BlendingFactor.Zero, BlendingFactor.One);
        gl.DepthMask(false);
        Prepare(toys[(int)Shading.Lit], camera, view, toSun, toSky);
        meshes.Draw(chosen.Fading);
        Prepare(toys[(int)Shading.Print], camera, view, toSun, toSky);
        DrawPrints();
        gl.DepthMask(true);
        toys[(int)Shading.Lit].Use();
        meshes.Draw(chosen.Clear);
        if (mood.Glowing != Vector3.Zero) DrawHalos(camera, view.Matrix, width / (float)height);
        gl.Disable(EnableCap.Blend);
    }

    /// <summary>Frees the memory of all that was drawn. Call it when a world is left; what is still needed comes back by itself.</summary>
    public void Forget()
    {
        last = null;
        chosen.Forget();
        meshes.Forget();
    }

    void DrawSunMap(Matrix4x4 toSun)
    {
        sunMap.Begin();
        depth.Use();
        depth.Set("view", toSun);
        // Only the sides away from the sun: what it shines on can then never shade itself.
        gl.CullFace(TriangleFace.Front);
        meshes.Draw(chosen.Casters, trimmings: quality.SmallShadows);
        gl.CullFace(TriangleFace.Back);
    }

    void DrawShadeMap(Matrix4x4 toSky)
    {
        shadeMap.Begin(toSky);
        meshes.Draw(chosen.Casters, trimmings: false);
        meshes.Draw(chosen.Walls, trimmings: false);
        shadeMap.Spread(toSky);
    }

    // Drawn after the toys, so that only what they leave free is painted.
    void DrawSky(Camera camera)
    {
        sky.Use();
        sky.Set("top", mood.SkyTop.Light);
        sky.Set("middle", mood.SkyMiddle.Light);
        sky.Set("low", mood.SkyLow.Light);
        sky.Set("horizon", HorizonOf(camera));
        gl.Disable(EnableCap.CullFace);
        gl.BindVertexArray(noVertices);
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
        gl.Enable(EnableCap.CullFace);
    }

    // Printed skins lie on their parts; the offset keeps them in front.
    void DrawPrints()
    {
        var print = toys[(int)Shading.Print];
        gl.Enable(EnableCap.PolygonOffsetFill);
        gl.PolygonOffset(-1, -2);
        print.Set("sheet", 2);
        foreach (var entry in chosen[Shading.Print].Entries)
        {
            sheets.Bind(entry.Sheet!, 2);
            print.Set("cellSize", new Vector2(1f / entry.Sheet!.Columns, 1f / entry.Sheet.Rows));
            meshes.Draw(entry);
        }
        gl.Disable(EnableCap.PolygonOffsetFill);
    }

    void DrawHalos(Camera camera, Matrix4x4 view, float aspect)
    {
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.One);
        gl.DepthMask(false);
        gl.Disable(EnableCap.CullFace);
        gl.BindVertexArray(noVertices);
        halo.Use();
        halo.Set("view", view);
        foreach (var shine in Halo.All)
        {
            halo.Set("at", shine.Transform.Position);
            halo.Set("size", shine.Radius * camera.Zoom * new Vector2(1 / aspect, 1));
            halo.Set("light", mood.Glowing * shine.Strength);
            gl.DrawArrays(PrimitiveType.TriangleStrip, 0, 4);
        }
        gl.DepthMask(true);
    }

    // How high the horizon stands in the picture, 0..1.
    static float HorizonOf(Camera camera) => .5f - .5f * camera.Zoom * camera.Transform.Forward.Y / MathF.Max(camera.Transform.Forward.Z, .01f);

    void Prepare(ShaderProgram program, Camera camera, in View view, Matrix4x4 toSun, Matrix4x4 toSky)
    {
        program.Use();
        program.Set("view", view.Matrix);
        program.Set("eye", camera.Transform.Position);
        program.Set("focus", new Vector2(camera.Transform.Position.X, 0));
        program.Set("toSun", toSun);
        program.Set("toSky", toSky);
        program.Set("sunSoft", Penumbra / 2 * new Vector2(new Vector3(toSun.M11, toSun.M21, toSun.M31).Length(),
            new Vector3(toSun.M12, toSun.M22, toSun.M32).Length()));
        program.Set("sunMap", 0);
        program.Set("shadeMap", 1);

        program.Set("sunWay", mood.SunWay);
        program.Set("sunLight", mood.SunLight);
        program.Set("skyLight", mood.SkyLight);
        program.Set("sideLight", mood.SideLight);
        program.Set("floorLight", mood.FloorLight);
        program.Set("haze", mood.Haze.Light);
        program.Set("hazeReach", mood.HazeReach);
        program.Set("glowing", mood.Glowing);
        program.Set("lamps", mood.Lamps.Count);
        for (int i = 0; i < mood.Lamps.Count; i++)
        {
            program.Set(lampAt[i], new Vector4(mood.Lamps[i].At, mood.Lamps[i].Reach));
            program.Set(lampLight[i], mood.Lamps[i].Light);
        }
    }
}
