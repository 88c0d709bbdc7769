using Toybox.Toys.Sounds;

namespace Mobbi.HomeSweetHome;

/// <summary>
/// Rooms sub-scene: a tall house in cross-section, with a kitchen, a bathroom, a bedroom, a terrace and a roof, one above the other.
/// </summary>
sealed class RoomsScene : SubScene
{
    public override float ToyScale => .5f;

    protected override SoundBook SoundBook => HomeSounds.Book;

    protected override void Build()
    {
        LookFrom(new(0, 2.55f, -8.9f), new(0, 2.2f, 0));
        // The light comes from a low angle in front, so that objects cast no shadows into the room below.
        LightingZone.Lighting = LightingPresets.RoomByDay.WithSky(LightingPresets.Morning) with
        {
            SunDirection = Vector3.Normalize(new(-.4f, .15f, -.9f)),
        };
        var house = AddController<SceneController_ROOM>();
        house.music = Add("House music").AddSoundLoop(FindSound(SFX.hh_roomtoroam_loop));
        var canvas = AddCanvas("Portraits", new(1280, 720), distance: 5);
        Add(new LandBackdrop(Pattern.Grass(), Skyline.Trees()) { BackZ = 16 }, new(0, -.35f, 0));
        house.town = Add(Skyline.Town(new(0xE9C4B4), new(0xD9CDE6)) with { Height = .7f },
            new(0, SceneController_ROOM.TownLevel, 9)).Transform;

        PortraitButtons buttons = new(house, canvas);
        new Kitchen(this, new(this, buttons, number: 0)).Build();
        new Bathroom(this, new(this, buttons, number: 1)).Build();
        new Bedroom(this, new(this, buttons, number: 2)).Build();
        var bird = this.AddBird();
        new Terrace(this, new(this, buttons, number: 3), bird).Build();
        new Roof(this, new(this, buttons, number: 4), bird).Build();
    }
}
