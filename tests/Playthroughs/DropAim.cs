namespace Toybox.Playthroughs;

/// <summary>What the player brings to the target when dragging an object: the finger, or a part of the object.</summary>
enum DropAim
{
    Finger,
    Middle,
    LowerEdge,
}
