namespace Mobbi.FamilyCamping;

/// <summary>
/// Family member at the pool. When the player lets go of the character, it lands at the poolside or falls into the water.
/// </summary>
public sealed class SwimCharacter : RiverSwimmer
{
    /// <summary>Trigger collider that covers the pool and the space above it.</summary>
    public Collider water = null!;

    /// <summary>
    /// Whether the character is over the pool. Computed from its position rather than from trigger events, because a drag can cross the
    /// shore between two physics steps.
    /// </summary>
    public bool isWater => IsWaterAt(Transform.Position.X);

    protected override float RiverHeight => SwinController.Instance.riverHeight;

    public override void HandleDragUpdate(Vector3 position, Quaternion rotation, PointerEvent pointer)
    {
        floorLevel = IsWaterAt(position.X) ? DraggedFloorLevel : 0;
        base.HandleDragUpdate(position, rotation, pointer);
    }

    protected override bool CanDriftTo(float x) => IsWaterAt(x) == isWater;

    protected override IEnumerator<Wait> DropCoroutine() => isWater ? base.DropCoroutine() : FallOntoBank();

    bool IsWaterAt(float x) => x >= water.Bounds.Min.X && x <= water.Bounds.Max.X;

    IEnumerator<Wait> FallOntoBank()
    {
        var drag = dragGeneration.Current;
        yield return Wait.For(FallTo(level: 0));
        if (!drag.IsCurrent) yield break;
        Sound.Play("toy_land", Transform);
        Land();
    }
}
