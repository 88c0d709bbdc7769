using static Toybox.Palette;

namespace Mobbi.HomeDecorating;

/// <summary>3D models of bricks that look like kitchen furniture: a cupboard and a chest of drawers.</summary>
static class CupboardBricks
{
    /// <summary>Z position of the front of a brick two pegs deep.</summary>
    const float FrontZ = -.76f;

    static readonly Paint doorPaint = Milk.Mix(Honey, .08f).WithGloss(.4f);

    /// <summary>Adds a cupboard with two doors to the mesh.</summary>
    public static void DrawCupboard(MeshBuilder mesh, Vector2 size)
    {
        mesh.Paint = Paint.Tinted;
        mesh.AddStandingBox(0, 0, 0, new(size.X, size.Y, 1.5f), edgeRadius: .1f);
        mesh.ForBothSides(size.X / 4 - .02f, x =>
        {
            mesh.Paint = doorPaint;
            mesh.AddBox(x, size.Y / 2, FrontZ, new(size.X / 2 - .26f, size.Y - .34f, .12f), edgeRadius: .06f);
            // The knobs are next to each other in the middle.
            mesh.Paint = Honey.WithGloss(.5f);
            mesh.AddSphere(new(MathF.Sign(x) * .22f, size.Y / 2, FrontZ - .12f), radius: .11f, detail: 4);
        });
    }

    /// <summary>Adds a chest with two drawers to the mesh.</summary>
    public static void DrawDrawers(MeshBuilder mesh, Vector2 size)
    {
        mesh.Paint = Paint.Tinted;
        mesh.AddStandingBox(0, 0, 0, new(size.X, size.Y, 1.5f), edgeRadius: .1f);
        for (int i = 0; i < 2; i++)
        {
            float y = size.Y * (.27f + .46f * i);
            mesh.Paint = doorPaint;
            mesh.AddBox(0, y, FrontZ, new(size.X - .3f, size.Y * .38f, .12f), edgeRadius: .06f);
            mesh.Paint = Poppy.WithGloss(.5f);
            mesh.AddBox(0, y, FrontZ - .12f, new(.5f, .12f, .14f), edgeRadius: .05f);
        }
    }
}
