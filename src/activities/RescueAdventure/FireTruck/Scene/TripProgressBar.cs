namespace Mobbi.RescueAdventure;

/// <summary>Progress bar of the fire engine's trip, with a small fire engine as its handle and a chequered flag at the end.</summary>
static class TripProgressBar
{
    /// <summary>Length of the progress bar, in canvas units.</summary>
    const float Length = 560;

    /// <summary>Adds the progress bar to a canvas above the road.</summary>
    public static FireTrucKSliderUI AddTripProgressBar(this SubScene scene, FireTruck truck)
    {
        var canvas = scene.AddCanvas("Progress", new(1280, 720));
        var slider = canvas.Add<FireTrucKSliderUI>();
        slider.fireTruck = truck;
        slider.trackLength = Length;
        slider.shownY = 272;
        slider.hiddenY = 470;
        slider.bar = canvas.Rect.AddChild("Bar", new(Length, 40));
        slider.filling = slider.bar.AddProgressBar("Progress fill", Palette.Poppy, new(Length, 34));
        slider.checkerdFlag = AddFlag(slider.bar);
        slider.handle = AddHandle(slider.bar);
        return slider;
    }

    static SceneObject AddFlag(UiRect bar)
    {
        var flag = bar.AddChild("Flag", new(74), new(Length / 2 + 16, 18));
        flag.Add<UiImage>(static image =>
        {
            image.Texture = FinishFlag.Picture;
            image.ReceivesTouches = false;
        });
        return flag.Object;
    }

    // Receives touches on the small fire engine, because players try to drag it. Such a drag must not change the sub-scene.
    static UiRect AddHandle(UiRect bar)
    {
        var handle = bar.AddChild("Engine", new(112, 84), new(-Length / 2, 16));
        handle.Add<UiImage>(static image =>
            image.Texture = new Portrait(Toy.FireEngine()) { Width = 192, Height = 144, Yaw = 90, Pitch = 4 }.CreateTexture());
        return handle;
    }
}
