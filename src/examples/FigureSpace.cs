namespace Toybox.Examples;

/// <summary>Extension methods that calculate a model's bounds, including the figures that sit or stand on it.</summary>
static class FigureSpace
{
    // Heights of seated and standing figures above the socket to which they are attached, in units before scaling.
    const float SeatedHeight = 2.6f;
    const float StandingHeight = 3.2f;

    public static bool CarriesFigure(this SocketKind kind) => kind is SocketKind.Seat or SocketKind.Stand;

    /// <summary>Returns a model's bounds with a figure on every seat and standing position.</summary>
    public static Bounds GetBoundsWithFigures(this Toy toy)
    {
        var bounds = toy.RiggedModel?.RestBounds ?? toy.Model![DetailLevel.Middle].Bounds;
        foreach (var piece in toy.Pieces)
        {
            var (min, max) = piece.Toy.GetBoundsWithFigures();
            bounds = bounds.Including(new Bounds(min + piece.Position, max + piece.Position));
        }
        foreach (var socket in toy.Sockets.Where(static socket => socket.Kind.CarriesFigure()))
        {
            float figureHeight = socket.Kind == SocketKind.Seat ? SeatedHeight : StandingHeight;
            float top = GetHeight(toy.RiggedModel, socket.ParentJoint) + socket.Position.Y + figureHeight;
            bounds = bounds with { Max = bounds.Max with { Y = MathF.Max(bounds.Max.Y, top) } };
        }
        return bounds;
    }

    // Returns the height of a joint above the model's origin, in units.
    static float GetHeight(RiggedModel? model, Joint? joint)
    {
        if (joint is not { } current || current == Joint.Root) return 0;
        var bone = model!.FindBone(current);
        return bone.Pivot.Y + GetHeight(model, bone.Parent);
    }
}
