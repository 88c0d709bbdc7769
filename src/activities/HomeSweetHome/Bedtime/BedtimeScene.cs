using Toybox.Toys.Sounds;

namespace Mobbi.HomeSweetHome;

/// <summary>Bedtime sub-scene: a nursery at night with two kids, next to a living room with their parents.</summary>
sealed class BedtimeScene : SubScene
{
    public override float ToyScale => .5f;

    protected override SoundBook SoundBook => HomeSounds.Book;

    protected override void Build()
    {
        LookFrom(new(-.05f, 3.5f, -10.2f), new(-.05f, 1.5f, 0));
        LightingZone.Lighting = LightingPresets.RoomByNight.Mix(LightingPresets.RoomByLamp, .25f);
        ViewSettings.ambientLoop = FindSound(SFX.hh_ambience_ditl_night_loop);
        var home = AddController<SceneController_GBTB>();
        // On the screen, the kids pass the wall before they reach its x coordinate, because they are in front of it.
        home.hotZoneBorder = AddMarker("Parent notice boundary", new(BedtimeLayout.DividingWallX - .35f, 0, BedtimeLayout.DragZ));
        this.AddRooms();
        new Nursery(this, home).Build();
        new Parlour(this, home).Build();
        new ThrowableToys(this, home).Build();
    }
}
