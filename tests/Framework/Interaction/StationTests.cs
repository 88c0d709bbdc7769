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
        var sceneObject = new SceneObject("Cabin");
        return sceneObject.Add<Cabin>(cabin =>
        {
            cabin.doorTransform = sceneObject.AddChild("Door").Transform;
            cabin.audioSourceAsset = sceneObject.Add<AudioSourceAsset>(sounds => sounds.Assets =
                [new() { AudioID = "door_open", AudioClips = [creak] }, new() { AudioID = "Door_Shut", AudioClips = [creak] }]);
            cabin.log = events.Add;
        });
    }

    static bool IsHeard(StationWithDoor cabin, string id) => cabin.audioSourceAsset!.GetAudioSource(id) is { IsPlaying: true };

    static float Angle(StationWithDoor cabin) => Toybox.Angle.Between(cabin.doorTransform.LocalRotation, Quaternion.Identity);

    [Fact]
    public void It_tells_who_has_come_and_what_was_put_there()
    {
        var cabin = CreateCabin();
        cabin.OnCharacterArrive += (station, guest) => events.Add($"{guest.Name} is at {station.Name}");
        cabin.OnItemAssign += (station, item) => events.Add($"{item.Name} is on {station.Name}");
        new SceneObject("Anna").Add<Guest>().GoToStation(cabin);

        var teddy = Teddy.CreateTeddy(3);
        cabin.AssignItem(teddy.Object);
        Assert.Equal("Anna is at Cabin", TakeEvents());
        Assert.Null(teddy.Transform.Parent);

        var before = new SceneObject("Shelf").Add<BaseSnapPeg>();
        before.Attach(teddy);
        cabin.StationPeg = cabin.Object.AddChild("Peg", new(0, 1, 0), new(0, 90, 0)).Add<BaseSnapPeg>();
        cabin.AssignItem(teddy.Object);
        Assert.Same(teddy, cabin.StationPeg.AttachedItem);
        Assert.Same(cabin.StationPeg, teddy.SnapHole!.AttachedPeg);
        Assert.Null(before.AttachedItem);
        Assert.Equal(new(0, 1, 0), teddy.Transform.Position);
        Assert.Equal(90, teddy.Transform.EulerAngles.Y, .01f);

        // Not everything fits a peg, but it can lie there.
        var stone = new SceneObject("Stone");
        cabin.AssignItem(stone);
        Assert.Same(cabin.StationPeg.Transform, stone.Transform.Parent);
        Assert.Equal("Teddy is on Cabin, Stone is on Cabin", TakeEvents());
    }

    [Fact]
    public void Its_door_opens_in_the_time_that_its_way_takes_and_is_heard()
    {
        var cabin = CreateCabin();
        cabin.Open();
        Assert.True(cabin.IsOpen);
        Assert.True(IsHeard(cabin, "Door_Open"));
        play.Wait(.7f);
        Assert.Equal("", TakeEvents());
        Assert.True(Angle(cabin) > 110);
        play.Wait(.1f);
        Assert.Equal("open", TakeEvents());
        Assert.Equal(110, Angle(cabin), .01f);

        // Open already: nothing moves and nothing creaks.
        cabin.Open();
        Assert.Equal("open", TakeEvents());
        Assert.False(IsHeard(cabin, "Door_Open"));
        cabin.OnDoorTap();
        play.Wait(1);
        Assert.Equal("shut", TakeEvents());
        cabin.fullyOpenAngles = new(0, 19, 0);
        cabin.Open();
        Assert.False(IsHeard(cabin, "Door_Open"));
    }

    [Fact]
    public void The_newest_wish_for_a_door_wins()
    {
        var cabin = CreateCabin();
        cabin.Open();
        play.Wait(.3f);
        cabin.Close();
        play.Wait(2);
        Assert.Equal("shut", TakeEvents());

        cabin.DelayedClose(.5f, false);
        cabin.Open();
        play.Wait(2);
        Assert.Equal("open", TakeEvents());
        cabin.Close();
        play.Wait(1);
        Assert.Equal("shut", TakeEvents());
        cabin.Open();
        play.Wait(.2f);
        cabin.DelayedClose(.5f, true);
        float angle = Angle(cabin);
        play.Wait(.4f);
        Assert.Equal(angle, Angle(cabin));
        play.Wait(1);
        Assert.Equal("shut", TakeEvents());
    }
}
