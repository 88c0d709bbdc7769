namespace Mobbi.FamilyCamping;

/// <summary>A bather: let go over the bank it lands there, over the pool it plunges in.</summary>
public sealed class SwimCharacter : RiverSwimmer
{
    /// <summary>The space above and in the pool.</summary>
    public Collider water = null!;

    /// <summary>Asked for anew each time: a finger can cross the shore between two physics steps.</summary>
    public bool isWater => IsWaterAt(Transform.Position.X);

    protected override float RiverHeight => SwinController.Instance.riverHeight;

    public override void HandleDragUpdate(Vector3 position, Quaternion rotation, PointerEvent pointer)
    {
        floorLevel = IsWaterAt(position.X) ? DraggedFloor : 0;
        base.HandleDragUpdate(position, rotation, pointer);
    }

    protected override bool CanDriftTo(float x) => IsWaterAt(x) == isWater;

    protected override IEnumerator<Wait> DropCoroutine() => isWater ? base.DropCoroutine() : DropOntoBank();

    bool IsWaterAt(float x) => x >= water.Bounds.Min.X && x <= water.Bounds.Max.X;

    IEnumerator<Wait> DropOntoBank()
    {
        var drag = drags.Current;
        yield return Wait.For(FallTo(0));
        if (!drag.IsNewest) yield break;
        Sound.Play("toy_land", Transform);
        Land();
    }
}
