namespace Mobbi.FoodFun;

/// <summary>
/// Drags an ingredient with the pointer. Keeps it in front of the bowl and the rack, and moves it back to the bowl's depth only above the
/// bowl.
/// </summary>
sealed class IngredientDrag(Transform ingredient, PointerEvent pointer)
{
    /// <summary>Speed of the ingredient's movement towards or away from the camera, in units per second.</summary>
    const float DepthSpeed = 25;

    /// <summary>Distance that a dragged ingredient stays in front of the bowl until it is above it, in units.</summary>
    const float DistanceInFront = 3.2f;

    const float MinHeight = 1;

    float depth = ingredient.Position.Z;

    /// <summary>
    /// Offset from the bowl's opening to the pointer, projected onto the vertical plane through the opening. Very large before the first
    /// update.
    /// </summary>
    public Vector2 OffsetFromBowl { get; private set; } = new(float.MaxValue);

    static MixingBowl Bowl => TimeToBakeController.Instance!.mixingBowl;

    bool IsAboveBowl => OffsetFromBowl.Y > .6f && OffsetFromBowl.X < 3.5f;

    /// <summary>Moves the ingredient to the pointer. Call once per frame during the drag.</summary>
    public void Update()
    {
        OffsetFromBowl = Bowl.GetOffsetFromMouth(pointer) ?? OffsetFromBowl;
        float bowlDepth = Bowl.mouth.Position.Z;
        depth = depth.MoveToward(IsAboveBowl ? bowlDepth : bowlDepth - DistanceInFront, DepthSpeed * Time.Delta);
        if (DragPlane.CreateThrough(new(0, 0, depth)).GetPointUnder(pointer, Camera.Main) is { } point)
            ingredient.Position = point.With(y: MathF.Max(point.Y, MinHeight));
    }
}
