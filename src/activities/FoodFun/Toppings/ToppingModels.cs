using static Mobbi.FoodFun.ToppingData;

namespace Mobbi.FoodFun;

/// <summary>
/// Creates the 3D models of the pizza toppings and their empty slots. They lie in the x-y plane, and face the camera along the z axis.
/// </summary>
static class ToppingModels
{
    static readonly Colour slotBorder = new(0xB8843C);
    static readonly Colour slotPaper = new(0xEBC95C);

    /// <summary>Creates the 3D model of a pizza topping.</summary>
    public static Model CreateTopping(ToppingType type) => Model.Create(mesh =>
    {
        var design = ToppingDesign.Get(type);
        mesh.SetPaint(design.Skin.WithGloss(.6f)).AddExtruded(design.CreateOutline(mesh), thickness: .24f, edgeRadius: .1f);
        using (mesh.PushTransform(0, 0, -.09f))
            mesh.SetPaint(design.Flesh.WithGloss(.6f)).AddExtruded(design.CreateOutline(mesh, .85f), thickness: .14f, edgeRadius: .06f);
        using (mesh.PushTransform(0, 0, -.16f)) design.DrawDetails(mesh.SetPaint(design.DetailColour));
    });

    /// <summary>Creates the 3D model of an empty topping slot: a flat picture with a border that is tinted by the renderer.</summary>
    public static Model CreateSlot(ToppingType type) => Model.Create(mesh =>
    {
        var design = ToppingDesign.Get(type);
        DrawLayer(z: 0, slotBorder, size: 1.05f);
        DrawLayer(z: -.02f, Paint.Tinted, size: 1);
        DrawLayer(z: -.04f, slotPaper, size: .8f);
        using (mesh.PushTransform(0, 0, -.06f)) design.DrawDetails(mesh.SetPaint(slotBorder.WithGloss(0)));

        void DrawLayer(float z, Paint paint, float size)
        {
            using var _ = mesh.PushTransform(0, 0, z);
            mesh.SetPaint(paint.WithGloss(0)).AddExtruded(design.CreateOutline(mesh, size), thickness: .04f, edgeRadius: .015f);
        }
    });
}
