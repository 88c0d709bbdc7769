namespace Toybox.Toys.Scenery;

/// <summary>3D models of ice floes, mounds of snow and snowmen.</summary>
public static class SnowAndIce
{
    internal static readonly Paint SnowPaint = Palette.Milk.Mix(Palette.Sky, .08f).WithGloss(.35f);

    /// <summary>Adds a flat ice floe with snow on top.</summary>
    public static void AddIceFloe(this MeshBuilder mesh, float width = 4)
    {
        using var _ = mesh.PushTransform(Vector3.Zero, pitch: 90);
        mesh.Paint = Palette.Sky.Mix(Palette.Milk, .45f).WithGloss(1);
        mesh.AddExtruded(new(0, 0, -.16f), CreateOutline(width), thickness: .32f, edgeRadius: .1f);
        mesh.Paint = SnowPaint;
        mesh.AddExtruded(new(0, 0, -.38f), CreateOutline(width * .93f), thickness: .22f, edgeRadius: .1f);

        // Returns the outline of the ice floe, an irregular oval.
        Outline CreateOutline(float outlineWidth)
        {
            Vector2 radii = new Vector2(1, .72f) * outlineWidth / 2;
            return mesh.RoundedOutline(radius: .3f,
                [.. Angle.Directions(11).Select((direction, i) => direction * radii * (1 + .09f * MathF.Sin(i * 2.3f)))]);
        }
    }

    public static void AddSnowMound(this MeshBuilder mesh, float width = 3, int variant = 0)
    {
        float middleX = variant % 2 * .3f - .15f;
        Vector4 middle = new(middleX, 0, 0, width * .3f);
        Vector4 left = new(-width * .28f, -.1f, 0, width * .24f);
        Vector4 right = new(width * .3f, -.12f, .1f, width * .22f);
        mesh.Paint = SnowPaint;
        mesh.AddMetaballs([middle, left, right], blendDistance: .5f, detail: 9, Garden.GroundCutHeight);
    }

    /// <summary>Adds a snowman with a scarf and a hat to the mesh.</summary>
    public static void AddSnowman(this MeshBuilder mesh, Colour scarf, Colour hat) => new Snowman(scarf, hat).Draw(mesh);
}
