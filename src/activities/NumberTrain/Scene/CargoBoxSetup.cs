namespace Mobbi.NumberTrain;

/// <summary>Adds the two halves of a cargo box to a carriage.</summary>
static class CargoBoxSetup
{
    /// <summary>Adds the front or rear half of a cargo box, with its lid and seat, to a carriage.</summary>
    /// <param name="isRear">True for the rear half, false for the front half.</param>
    public static Cabin AddCabin(this SceneObject vehicle, bool isRear)
    {
        const float HalfWidth = CargoBoxModels.HalfWidth;
        const float Height = CargoBoxModels.Height;
        int endSign = isRear ? 1 : -1;
        float boxYaw = isRear ? 180 : 0;
        // The model and the figure in the box have the same direction at both ends, although the outer wall of the box is always at -z.
        float modelYaw = -90 * endSign;
        var box = vehicle.AddChild("Cabin", new(0, CarriageModels.PlateHeight, endSign * HalfWidth), new(0, boxYaw, 0));
        var visual = box.AddChild("Box", default, new(0, modelYaw, 0));
        visual.AddRenderer(isRear ? CargoBoxModels.RearHalf : CargoBoxModels.FrontHalf);

        var hinge = box.AddChild("Hinge", new(0, Height, -HalfWidth));
        var lid = hinge.AddPart("Lid", CargoBoxModels.Lid, default, new(0, -90, 0));

        // The collider is behind the seat, so that the player can drag a figure out of the box.
        box.AddTouchArea(new(.1f, Height + .1f, 2 * HalfWidth), new(-endSign * .6f, Height / 2, 0));
        // From the side, the player looks past that collider at the outer wall.
        box.AddTouchArea(new(1.2f, Height, .1f), new(0, Height / 2, -HalfWidth));

        var cabin = box.Add<Cabin>();
        cabin.flapTransform = hinge.Transform;
        cabin.tintedParts = [visual.Require<ModelRenderer>(), lid.Require<ModelRenderer>()];
        AddCabinSeat(box, cabin, yaw: -modelYaw);
        SetCabinSounds(cabin);
        box.IsActive = false;
        return cabin;
    }

    static void AddCabinSeat(SceneObject box, Cabin cabin, float yaw)
    {
        var seat = box.AddChild("Seat", new(0, .05f, 0), new(0, yaw, 0));
        cabin.snapPegForHuman = seat.Add<CabinSnapPeg>(peg =>
        {
            peg.cabin = cabin;
            peg.IsSitPegForHuman = true;
        });
    }

    static void SetCabinSounds(Cabin cabin)
    {
        cabin.aSource = cabin.Add<SoundSource>();
        cabin.openClip = Sound.GetClip("box_open");
        cabin.closeClip = Sound.GetClip("box_close");
        cabin.promptClip = Sound.GetClip("brick_prompt");
    }
}
