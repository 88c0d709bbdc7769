using Mobbi;
using Toybox.Synth;

namespace Toybox.Framework.Tests;

/// <summary>Base class for tests of a station: a cabin with a door, to which characters walk.</summary>
public abstract class StationTestBase
{
    protected readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    protected readonly List<string> events = [];
    protected readonly SoundClip creak = new("creak", Audio.Silence(.1));

    protected sealed class Cabin : StationWithDoor
    {
        public Action<string>? log;

        protected override void HandleOnDoorOpen() => log?.Invoke("open");

        protected override void HandleOnDoorClose() => log?.Invoke("shut");
    }

    protected string TakeEvents() => events.JoinAndClear();

    protected Cabin CreateCabin()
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
}
