using Mobbi;
using Toybox.Synth;

namespace Toybox.Framework.Tests;

public sealed class StationTests
{
    readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    readonly List<string> events = [];
    readonly SoundClip creak = new("creak", Audio.Silence(.1));

    sealed class Cabin : StationWithDoor
    {
        public Action<string>? log;

        protected override void HandleOnDoorOpen() => log?.Invoke("open");

        protected override void HandleOnDoorClose() => log?.Invoke("shut");
    }

    sealed class Guest : ComplexCharacter
    {
        public override void GoToStation(Station station) => station.CharacterReachedFloorMark(this);
    }

    string TakeEvents() => events.JoinAndClear();

    Cabin CreateCabin()
    {
        var sceneObject = new SceneObject(name: "Cabin");
        return sceneObject.Add<Cabin>(cabin =>
        {
            cabin.doorTransform = sceneObject.AddChild("Door").Transform;
            cabin.audioSourceAsset = sceneObject.Add<AudioSourceAsset>(sounds => sounds.Assets =
                [new() { AudioID = "door_open", AudioClips = [creak] }, new() { AudioID = "Door_Shut", AudioClips = [creak] }]);
            cabin.log = events.Add;
        });
    }

    static bool IsSoundPlaying(StationWithDoor cabin, string id) => cabin.audioSourceAsset!.GetAudioSource(id) is { IsPlaying: true };

    static float GetDoorAngle(StationWithDoor cabin) => Angle.Between(cabin.doorTransform.LocalRotation, Quaternion.Identity);

    [Fact]
    public void Station_reports_arriving_characters()
    {
        var cabin = CreateCabin();
        cabin.OnCharacterArrive += (station, guest) => events.Add($"{guest.Name} is at {station.Name}");

        new SceneObject(name: "Anna").Add<Guest>().GoToStation(cabin);

        Assert.Equal("Anna is at Cabin", TakeEvents());
    }

    [Fact]
    public void Station_without_a_peg_does_not_accept_items()
    {
        var cabin = CreateCabin();
        cabin.OnItemAssign += (station, item) => events.Add($"{item.Name} is on {station.Name}");
        var teddy = TestTeddy.CreateTeddy(3);

        cabin.AssignItem(teddy.Object);

        Assert.Equal("", TakeEvents());
        Assert.Null(teddy.Transform.Parent);
    }

    [Fact]
    public void Assigned_item_moves_to_the_peg_of_the_station()
    {
        var cabin = CreateCabin();
        cabin.OnItemAssign += (station, item) => events.Add($"{item.Name} is on {station.Name}");
        cabin.StationPeg = cabin.Object.AddChild("Peg", new(0, 1, 0), new(0, 90, 0)).Add<BaseSnapPeg>();
        var teddy = TestTeddy.CreateTeddy(3);
        var shelf = new SceneObject(name: "Shelf").Add<BaseSnapPeg>();

        shelf.Attach(teddy);

        cabin.AssignItem(teddy.Object);
        Assert.Same(teddy, cabin.StationPeg.AttachedItem);
        Assert.Same(cabin.StationPeg, teddy.SnapHole!.AttachedPeg);
        Assert.Null(shelf.AttachedItem);
        Assert.Equal(new(0, 1, 0), teddy.Transform.Position);
        Assert.Equal(90, teddy.Transform.EulerAngles.Y, .01f);

        // An object that cannot snap to a peg becomes a child of the peg.
        var stone = new SceneObject(name: "Stone");
        cabin.AssignItem(stone);
        Assert.Same(cabin.StationPeg.Transform, stone.Transform.Parent);
        Assert.Equal("Teddy is on Cabin, Stone is on Cabin", TakeEvents());
    }

    [Fact]
    public void Door_opens_at_a_constant_speed_and_makes_a_sound()
    {
        var cabin = CreateCabin();
        cabin.Open();
        Assert.True(cabin.IsOpen);
        Assert.True(IsSoundPlaying(cabin, "Door_Open"));

        play.Wait(.7f);
        Assert.Equal("", TakeEvents());
        Assert.True(GetDoorAngle(cabin) > 110);

        play.Wait(.1f);
        Assert.Equal("open", TakeEvents());
        Assert.Equal(110, GetDoorAngle(cabin), .01f);

        // An open door neither moves nor makes a sound.
        cabin.Open();
        Assert.Equal("open", TakeEvents());
        Assert.False(IsSoundPlaying(cabin, "Door_Open"));

        cabin.OnDoorTap();
        play.Wait(1);
        Assert.Equal("shut", TakeEvents());

        cabin.fullyOpenAngles = new(0, 19, 0);
        cabin.Open();
        Assert.False(IsSoundPlaying(cabin, "Door_Open"));
    }

    [Fact]
    public void Latest_command_for_a_door_replaces_the_previous_one()
    {
        var cabin = CreateCabin();
        cabin.Open();
        play.Wait(.3f);
        cabin.Close();
        play.Wait(2);
        Assert.Equal("shut", TakeEvents());

        cabin.DelayedClose(delay: .5f, overrideOpenCloseRoutine: false);
        cabin.Open();
        play.Wait(2);
        Assert.Equal("open", TakeEvents());

        cabin.Close();
        play.Wait(1);
        Assert.Equal("shut", TakeEvents());

        cabin.Open();
        play.Wait(.2f);
        cabin.DelayedClose(delay: .5f, overrideOpenCloseRoutine: true);
        float angle = GetDoorAngle(cabin);
        play.Wait(.4f);
        Assert.Equal(angle, GetDoorAngle(cabin));

        play.Wait(1);
        Assert.Equal("shut", TakeEvents());
    }
}
