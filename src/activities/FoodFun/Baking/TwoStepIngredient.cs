namespace Mobbi.FoodFun;

/// <summary>
/// Base class for ingredients that take two taps, such as flour and eggs. The first tap lifts the ingredient above the bowl, and the second
/// pours or cracks it.
/// </summary>
public abstract class TwoStepIngredient : Ingredients
{
    /// <summary>Scale of the ingredient while it is above the bowl.</summary>
    protected abstract float LiftedScale { get; }

    /// <summary>Offset from the tipping point to the position where the ingredient is poured or cracked.</summary>
    protected virtual Vector3 OffsetFromTippingPoint => default;

    public override void AddIngredeint()
    {
        if (IsDragging || IsUsed || IsPouring) return;
        if (IsHeldAtTippingPoint) Use();
        else if (IsOnRack)
        {
            ScaleUp(LiftedScale);
            StartMove(HopToTippingPoint(arrived: null));
        }
    }

    IEnumerator<Wait> HopToTippingPoint(Action? arrived)
    {
        var start = Transform.Position;
        var target = Game.TippingPoint.Position + OffsetFromTippingPoint;
        yield return Over(HopTime, progress => Transform.Position = Curves.GetThrowPosition(start, target, height: 2.75f, progress));
        StayAtTippingPoint();
        arrived?.Invoke();
        // Keeps the ingredient at the tipping point, although its parent, the rack, may still be sliding in.
        while (IsHeldAtTippingPoint)
        {
            Transform.Position = target;
            yield return Wait.NextFrame;
        }
    }

    /// <summary>Pours or cracks the ingredient above the bowl.</summary>
    protected abstract void Use();

    protected void HopToTippingPointAndUse() => StartMove(HopToTippingPoint(arrived: Use));
}
