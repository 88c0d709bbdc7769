namespace Mobbi.SchoolDays;

/// <summary>Builds the swing, with two flowers on its frame that spin when tapped.</summary>
static class SwingParts
{
    /// <summary>Adds the swing with its seat.</summary>
    public static Swing_BELL AddSwing(this SubScene scene, Vector3 position)
    {
        var frame = scene.Add("Swing", position);
        frame.Transform.Sizing = Sizing.Toy;
        frame.AddPart("Frame", SwingModel.Frame);
        var seat = frame.AddPart("Seat", SwingModel.Seat, new(0, SwingModel.BarHeight, 0));
        frame.WithBoxCollider(new(3.6f, 4.6f, .8f), new(0, 2.4f, 0));
        var swing = frame.Add<Swing_BELL>();
        swing.swingTransform = seat.Transform;
        swing.attachPoint = scene.AddAttachPoint<AttachPoint>("Swing seat", new(0, SwingModel.SeatOffset, 0), parent: seat.Transform);
        swing.attachPoint.isDropOnly = true;
        swing.topFlower = AddFlower(new(-1.62f, 4.55f, -.4f), scale: 1.15f);
        swing.bottomFlower = AddFlower(new(-1.78f, 2.6f, -.85f), scale: .85f);
        return swing;

        Transform AddFlower(Vector3 flowerPosition, float scale)
        {
            var flower = frame.AddChild("Flower", flowerPosition, scale: scale).WithModel(SwingModel.Flower);
            flower.AddTouchArea(.9f);
            flower.Add<MobbiTouchInput>().OnTouchOrLenientTap += (_, _, type) =>
            {
                if (type == MobbiTouchInputType.Tap) swing.OnTouchFlower();
            };
            return flower.Transform;
        }
    }
}
