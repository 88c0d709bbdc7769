namespace Mobbi.FoodFun;

/// <summary>
/// Drag of an ingredient. The ingredient follows the pointer in front of the bowl and the rack, and moves back when it is above the bowl.
/// </summary>
sealed class IngredientDrag(Transform ingredient, PointerEvent pointer)
{
    /// <summary>Speed at which the ingredient moves towards or away from the camera, in units per second.</summary>
    const float DepthSpeed = 25;

    /// <summary>Distance in front of the bowl at which the ingredient is dragged while it is not above the bowl, in units.</summary>
    const float DistanceInFront = 3.2f;

    const float MinHeight = 1;

    float depth = ingredient.Position.Z;

    /// <summary>
    /// Latest offset of the pointer from the opening of the bowl, in the vertical plane of the bowl. Very large before the first update.
    /// </summary>
    public Vector2 OffsetFromBowl { get; private set; } = new(float.MaxValue);

    static MixingBowl Bowl => TimeToBakeController.Instance!.mixingBowl;

    bool IsAboveBowl => OffsetFromBowl.Y > .6f && OffsetFromBowl.X < 3.5f;

    /// <summary>Moves the ingredient. Called once per frame.</summary>
    public void Update()
    {
        OffsetFromBowl = Bowl.GetOffsetFromMouth(pointer) ?? OffsetFromBowl;
        float bowlDepth = Bowl.mouth.Position.Z;
        depth = depth.MoveToward(IsAboveBowl ? bowlDepth : bowlDepth - DistanceInFront, DepthSpeed * Time.Delta);
        if (DragPlane.CreateThrough(new(0, 0, depth)).GetPointUnder(pointer, Camera.Main) is { } point)
            ingredient.Position = point.With(y: MathF.Max(point.Y, MinHeight));
    }
}
