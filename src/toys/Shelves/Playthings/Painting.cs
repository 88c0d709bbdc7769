namespace Toybox.Toys;

// Factory methods for drawing and painting materials.
public partial record Toy
{
    public static Toy Crayon(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Crayon", mesh => CrayonModel.Draw(mesh, colour ?? Palette.Leaf));

    public static Toy Pencil(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Pencil", mesh => PencilModel.Draw(mesh, colour ?? Palette.Honey));

    public static Toy PaintBox() =>
        GetOrBuildStatic("Paint box", PaintBoxModel.Draw);

    public static Toy Easel(Colour? frame = null) =>
        GetOrBuildStatic(frame, "Easel", mesh => EaselModel.Draw(mesh, frame ?? wood));

    public static Toy Blackboard(Colour? frame = null) =>
        GetOrBuildStatic(frame, "Blackboard", mesh => BlackboardModel.Draw(mesh, frame ?? wood));
}
