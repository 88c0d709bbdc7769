using Toybox.Toys.Building;

namespace Mobbi.FestiveFun;

/// <summary>Brick shape of the presents that the player puts on the roofs of the winter village.</summary>
static class PresentBrick
{
    /// <summary>Creates the brick shape of a present with a ribbon and a bow, two pegs wide. Other bricks can stand on it.</summary>
    /// <param name="layers">Height of the present, in brick layers.</param>
    public static BrickShape CreateShape(int layers, Colour ribbon) => new("Present", "--", layers, (mesh, size) =>
    {
        const float BowHeight = .34f;
        float height = size.Y - BowHeight;
        mesh.AddStandingBox(0, 0, 0, new(size.X - .06f, height, 1.4f), edgeRadius: .08f);
        mesh.SetPaint(ribbon.WithGloss(.5f)).AddStandingBox(0, -.005f, 0, new(.3f, height + .03f, 1.46f), edgeRadius: .03f);
        mesh.AddStandingBox(0, -.005f, 0, new(size.X - .01f, height + .03f, .3f), edgeRadius: .03f);
        DrawBow(mesh, height);
    });

    static void DrawBow(MeshBuilder mesh, float height)
    {
        mesh.ForBothSides(.3f, x =>
        {
            using (mesh.PushTransform(new Vector3(x, height + .17f, 0), roll: x < 0 ? -24 : 24))
                mesh.AddSphere(default, new Vector3(.3f, .17f, .2f), detail: 6);
        });
        mesh.AddSphere(new(0, height + .12f, 0), radius: .13f, detail: 5);
    }
}
