using Mobbi.Tottle.States;
using static Mobbi.AtTheVet.Tests.VetTestScene;

namespace Mobbi.AtTheVet.Tests;

public sealed class CalmTests
{
    readonly PlaySession play = Open("Calm");

    static SceneController_CALM Controller => SceneController_CALM.Instance;

    [Fact]
    public void Alternating_comforts_earn_hearts_and_the_third_use_of_the_same_one_costs_a_heart()
    {
        List<int> hearts = [];
        foreach (string prop in (string[])["Treats", "Shower", "Shower", "Shower"])
        {
            WaitForPet().Tap(prop);
            WaitForPet();
            hearts.Add(Controller.HeartCount);
        }
        Assert.Equal([1, 2, 2, 1], hearts);
    }

    [Fact]
    public void Dragging_the_box_of_treats_only_makes_a_sound()
    {
        WaitForPet();

        play.Drag("Treats", play.Find("Treats").Transform.Position.Add(x: 3, y: 2))
            .WaitUntil(() => Sound.IsPlaying("sfx_boing_small"), timeout: 1);

        play.Wait(1);
        Assert.True(Controller.PetReady);
        Assert.Equal(0, Controller.HeartCount);

        EarnHeart();
    }

    [Fact]
    public void A_tap_on_the_box_of_treats_gives_the_pet_a_treat()
    {
        WaitForPet();
        EarnHeart();
    }

    [Fact]
    public void The_brush_returns_from_the_pet_at_a_steady_speed()
    {
        var shower = Controller.showerProp;
        WaitForPet().Tap("Shower").WaitUntil(IsScrubbing, timeout: 10).WaitUntil(() => !IsScrubbing());

        float initialRatio = GetDistancePerDegree();
        play.Wait(.1f);

        Assert.Equal(initialRatio, GetDistancePerDegree(), tolerance: .001f);

        bool IsScrubbing() => shower.brush.LocalEulerAngles.Z > 74;

        // The brush rotates back at a steady speed, so this ratio is constant if it also moves at a steady speed.
        float GetDistancePerDegree() =>
            Vector3.Distance(shower.brush.Position, shower.brushRestingPoint.Position) / shower.brush.LocalEulerAngles.Z;
    }

    [Fact]
    public void The_vet_looks_worried_except_while_it_celebrates_a_heart()
    {
        var vet = Controller.doctor;
        var model = vet.GetInChildren<RiggedModelRenderer>()!;
        WaitForPet().WaitUntil(() => vet.IsIdle).Wait(.2f);
        int worriedFace = model.FaceIndex;

        play.Tap("Treats").WaitUntil(() => vet.CurrentState is CelebratingState).Wait(.3f);
        Assert.NotEqual(worriedFace, model.FaceIndex);

        play.WaitUntil(() => vet.IsIdle).Wait(.2f);
        Assert.Equal(worriedFace, model.FaceIndex);
    }

    [Fact]
    public void A_vet_who_is_dropped_behind_the_table_walks_out_beside_it()
    {
        var vet = Controller.doctor;
        play.WaitUntil(() => vet.IsIdle).Drag(vet.Name, vet.Transform.Position with { X = .5f, Y = 1.7f }).Wait(.1f);
        Assert.InRange(vet.Transform.Position.X, 0, 1);
        play.WaitUntil(() => vet.Transform.Position.X >= vet.minTableDistance - .01f, timeout: 8);
    }

    [Fact]
    public void A_heart_that_still_flies_when_the_player_leaves_does_not_start_music_in_the_next_scene()
    {
        WaitForPet();
        EarnHeart();

        Controller.HandleTransitionAway();

        MusicEvents musicEvents = new();
        Sound.AddListener(musicEvents);
        play.Wait(2);
        Assert.Empty(musicEvents);
    }

    PlaySession WaitForPet() => play.WaitUntil(() => Controller.PetReady, timeout: 20);

    /// <summary>Comforts the pet, and waits until the player has earned the first heart.</summary>
    void EarnHeart() => play.Tap("Treats").WaitUntil(() => Controller.HeartCount == 1, timeout: 20);

    /// <summary>Test double for a sound event listener that records the names of all events that start music.</summary>
    sealed class MusicEvents : List<string>, ISoundEventListener
    {
        public bool ListensTo(string name) => name.StartsWith("play_") && name.EndsWith("_music");
        public void OnSoundEvent(string name, Transform? from) => Add(name);
    }
}
