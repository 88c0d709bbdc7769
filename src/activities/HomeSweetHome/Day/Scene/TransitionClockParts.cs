namespace Mobbi.HomeSweetHome;

/// <summary>Builds the clock that appears in front of the cloud while the time of day changes.</summary>
static class TransitionClockParts
{
    public static TransitionClock AddTransitionClock(this SubScene scene)
    {
        // The clock is on its own canvas, which is drawn above everything else, including the cloud.
        var screen = scene.Add<UiRoot>(name: "Time");
        screen.ReferenceSize = new(1280, 720);
        var face = screen.Rect.AddChild("Clock face", new(420));
        face.Add<UiImage>(static image =>
        {
            var clock = new Toy { Name = "Clock", Model = ClockModels.Clock };
            image.Texture = new Portrait(clock) { Width = 420, Yaw = 0, Pitch = 0 }.CreateTexture();
            image.ReceivesTouches = false;
        });
        var hourHand = AddHand(length: 74, thickness: 18, Palette.Night);
        var minuteHand = AddHand(length: 104, thickness: 11, Palette.Ocean);
        return new(SubScene.MakeTemplate(face.Object), hourHand, minuteHand);

        Transform AddHand(float length, float thickness, Colour colour)
        {
            var hand = face.AddChild("Hand", new(thickness, length), new(0, -30));
            hand.Pivot = new(.5f, .08f);
            hand.Add<UiImage>(image =>
            {
                image.Colour = colour;
                image.ReceivesTouches = false;
            });
            return hand.Transform;
        }
    }
}
