using Toybox.Toys.Sounds;
using AudioId = Mobbi.AirplaneAdventures.FH_SceneController.AudioId;

namespace Mobbi.AirplaneAdventures;

/// <summary>Extension method that adds the pilots' prefabs.</summary>
static class PilotPrefabs
{
    /// <summary>Adds a pilot's inactive prefab, with a portrait for the selection panel and the pilot's voice lines.</summary>
    public static Pilot AddPilotPrefab(this Scene scene, Appearance appearance, FH_SceneController game)
    {
        var person = scene.Add(Toy.RoundPerson(appearance));
        person.IsActive = false;
        person.Require<Animator>().Controller = FlyingAnimators.Pilot;
        // The collider is disabled, so that touches on the pilot reach the plane.
        person.Require<Collider>().IsEnabled = false;
        var pilot = person.AddCharacter<Pilot>();
        pilot.game = game;
        pilot.pilotSprite = new Portrait(Toy.RoundPerson(appearance)) { Margin = 0 }.CreateTexture();
        pilot.pilotCheerAudioID = GetLine("Cheer");
        pilot.pilotCelebrateAudioID = GetLine("Celebrate");
        pilot.pilotDizzyAudioID = GetLine("Scream");
        pilot.pilotLaughAudioID = GetLine("Laugh");
        return pilot;

        AudioId GetLine(string name) => Enum.Parse<AudioId>($"{AirplaneSounds.GetVoicePrefix(appearance)}_{name}");
    }
}
