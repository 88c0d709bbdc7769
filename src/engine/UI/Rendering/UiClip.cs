namespace Toybox;

/// <summary>Clipping rectangle with rounded corners and soft edges. Hides everything outside it.</summary>
/// <param name="FromWorld">Matrix from world space to the local space of the area.</param>
/// <param name="Softness">Width of the soft edge, horizontally and vertically.</param>
readonly record struct UiClip(Matrix4x4 FromWorld, UiArea Area, float Radius = 0, Vector2 Softness = default)
{
    // Coordinate that no element reaches.
    const float Unlimited = 1e9f;

    /// <summary>Clipping rectangle that hides nothing.</summary>
    public static readonly UiClip None = new(Matrix4x4.Identity, new(new(-Unlimited), new(Unlimited)));

    static readonly UiClip hidesEverything = new(Matrix4x4.Identity, Area: default);

    /// <summary>Returns the intersection with a mask. Only exact if the mask is not rotated relative to the clipping rectangle.</summary>
    /// <param name="area">Area of the mask, in its local space.</param>
    public UiClip Intersect(UiMask mask, UiArea area, in Matrix4x4 maskToWorld)
    {
        if (!Matrix4x4.Invert(maskToWorld, out var fromWorld)) return hidesEverything;
        if (this != None && Matrix4x4.Invert(FromWorld, out var toWorld))
        {
            area = area.Intersect(Area.Transformed(toWorld * fromWorld));
        }
        return new(fromWorld, area, MathF.Min(mask.Radius, MathF.Min(area.Width, area.Height) / 2), mask.Softness);
    }

    /// <summary>Whether an area lies completely outside the clipping rectangle.</summary>
    public bool Hides(UiArea area, in Matrix4x4 areaToWorld) =>
        this != None && area.GetBounds(areaToWorld * FromWorld).IsOutside(Area);

    /// <summary>Sets the clipping uniforms of the shader ui.frag.</summary>
    /// <param name="pixelsPerUnit">Number of screen pixels per world unit.</param>
    public void SetUniforms(ShaderProgram program, float pixelsPerUnit)
    {
        const float MinScale = 1e-6f;
        float scale = MathF.Max(new Vector2(FromWorld.M11, FromWorld.M12).Length(), MinScale);
        var (fadeX, edgeOpacityX) = GetFade(Softness.X);
        var (fadeY, edgeOpacityY) = GetFade(Softness.Y);
        program.Set("worldToClip", FromWorld);
        program.Set("clipArea", new Vector4(Area.Centre, Area.Width / 2, Area.Height / 2));
        program.Set("clipEdge", new Vector2(Radius, pixelsPerUnit / scale));
        program.Set("clipFade", new Vector4(fadeX, fadeY, edgeOpacityX, edgeOpacityY));
    }

    // Returns the increase of the opacity per unit towards the inside, and the opacity at the edge.
    static (float OpacityPerUnit, float EdgeOpacity) GetFade(float softness) => softness > 0 ? (1 / softness, 0) : (0, 1);
}
