namespace Mobbi.PlayHouse.Tests;

/// <summary>Base class for automated playthroughs of the play house, whose characters can be dragged by any part of the body.</summary>
abstract class HousePlaythrough(string room) : Playthrough($"PlayHouse/{room}")
{
    /// <summary>
    /// Drags a character and drops them with their feet at a position. If another character covers them, drags that one aside instead.
    /// </summary>
    protected void Carry(Component figure, Vector3 feet)
    {
        if (!CanTouch(figure) && ObjectInFrontOf(figure)?.Get<Animal>() is { } other && other != figure)
        {
            figure = other;
            feet = other.Transform.Position.Add(x: other.Transform.Position.X > 0 ? -1.3f : 1.3f);
        }
        var finger = Press(figure);
        var gripOffset = finger.Pixel - PixelOf(figure.Transform.Position);
        finger.MoveBy(0, .12f, seconds: .2f).MoveTo(PixelOf(feet) + gripOffset);
        Wait(.4f);
        finger.Lift();
        Wait(.3f);

        static Vector2 PixelOf(Vector3 position) => ((Target)position).Pixel!.Value;
    }
}
