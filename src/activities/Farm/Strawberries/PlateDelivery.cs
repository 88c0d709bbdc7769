using static Mobbi.Farm.ScrumptiousStrawberriesController;

namespace Mobbi.Farm;

/// <summary>Delivers the plates for a new customer: one drops into the customer's hands, and then the player's plate appears.</summary>
sealed class PlateDelivery(PlatesController plates)
{
    static ScrumptiousStrawberriesController Controller => ScrumptiousStrawberriesController.Instance!;

    public IEnumerator<Wait> DropPlate3D(StrawberryCustomer customer)
    {
        var plate = plates.plate3D;
        var hands = customer.heldItemPosition;
        var fullScale = plate.LocalScale;
        var dropStart = (customer.Transform.Position + .7f * customer.Transform.Forward).Add(y: 4);
        plate.Object.IsActive = true;
        plate.SetPose(dropStart, Quaternion.Identity);
        Controller.PlaySFX(AudioId.item_appear);
        yield return plates.Over(.3f, t => plate.LocalScale = fullScale * t);

        yield return plates.Over(.5f, t =>
        {
            if (plate.Parent == hands) return;
            plate.Position = dropStart.With(y: float.Lerp(dropStart.Y, hands.Position.Y + .15f, t));
            if (plate.Position.Y > hands.Position.Y + .8f) return;
            var (position, rotation) = (plate.Position, plate.Rotation);
            plate.Parent = hands;
            plate.SetPose(hands.Position, hands.Rotation);
            plate.GlideFrom(position, rotation);
            customer.SetHoldingItemState(true);
        });
    }

    public Wait ShowPlate2D()
    {
        var plate = plates.plate2D;
        plate.Object.IsActive = true;
        plate.LocalEulerAngles = new(0, 0, 10 * GameRandom.Range(0, 36));
        return plates.Over(.6f, t => plate.LocalScale = new(PlatesController.Plate2DMaxSize * t + .25f * MathF.Sin(t * MathF.PI)),
            () => Controller.PlaySFX(AudioId.item_appear));
    }
}
