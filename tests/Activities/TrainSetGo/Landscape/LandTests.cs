using Mobbi.TrainSetGo;
using Toybox.Toys.Sounds;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;
using static Toybox.Activities.Tests.Journey;

namespace Toybox.Activities.Tests;

public class LandTests
{
    const float Stride = 1.5f;

    [Theory, InlineData(1), InlineData(-1)]
    public void When_the_train_comes_round_land_and_sky_stay_where_they_are_in_the_picture(int direction)
    {
        var play = Open("Way").Run(.1f);
        Train.TeleportAndPark(direction > 0 ? .985f : .015f);
        Train.sSpeed = direction * Train.sMaxSpeed / 2;
        var eye = Camera.Main!.Transform;
        Dictionary<Renderer, float> Seen() => play.Find("Land").GetAllBelow<Renderer>().Concat(play.Find("Sky").GetAllBelow<Renderer>())
            .Where(renderer => renderer.IsVisible).ToDictionary(renderer => renderer,
                renderer => renderer.Transform.Position.X - eye.Position.X);

        play.Run(1);
        var before = Seen();
        float from = eye.Position.X;
        for (int frame = 0; MathF.Abs(eye.Position.X - from) < Railway.StretchLength; frame++)
        {
            Assert.True(frame < 600, "It has not come round.");
            before = Seen();
            from = eye.Position.X;
            World.Step();
        }
        var after = Seen();
        Assert.InRange(before.Keys.Count(after.ContainsKey), before.Count - 6, before.Count);
        Assert.All(before.Keys.Where(after.ContainsKey), renderer => Assert.Equal(before[renderer], after[renderer], 1f));
    }

    [Theory, InlineData(1024, 768, 36), InlineData(1440, 720, 28)]
    public void Nothing_wakes_or_goes_to_sleep_in_sight_and_little_is_awake(int width, int height, float distance)
    {
        var play = PlaySession.Open(new Bare());
        Screen.Resize(width, height);
        var eye = Camera.Main!.Transform;
        var land = play.Find("Land");
        HashSet<Renderer> awake = [];
        HashSet<Renderer> seen = [];
        for (float x = 0; x < Railway.Period; x += Stride)
        {
            eye.Position = new Vector3(x, LineCamera.Middle, Railway.RailsZAt(x)) - eye.Forward * distance;
            World.Step();
            var now = land.GetAllBelow<Renderer>().Where(renderer => renderer.IsActiveAndEnabled).ToHashSet();
            if (x > 0 && now.FirstOrDefault(renderer => renderer.IsVisible && !awake.Contains(renderer)) is { } sudden)
                Assert.Fail($"{sudden} appears at {x}.");
            if (seen.FirstOrDefault(renderer => !now.Contains(renderer)) is { } gone) Assert.Fail($"{gone} vanishes at {x}.");
            awake = now;
            seen = [.. now.Where(renderer => renderer.IsVisible)];
            Assert.InRange(awake.Count, 20, 260);
        }
    }

    [Fact]
    public void What_stands_before_the_rails_is_too_low_to_hide_the_train()
    {
        for (int plot = 0; plot < Plot.Count; plot++)
            foreach (var thing in Plot.Get(plot).Toys.Where(thing => thing.Toy.Role != RenderRole.Backdrop))
            {
                float before = Railway.RailsZAt(Plot.MiddleOf(plot) + thing.Position.X) - thing.Position.Z;
                if (before < .1f) continue;
                float top = thing.Position.Y + thing.Size * thing.Toy.Bounds.Max.Y;
                // The line from the eye to the near rail.
                Assert.True(top < .24f * (before - 1) + .26f, $"{thing.Toy.Name} at {thing.Position.X} in plot {plot}");
            }
    }

    [Fact]
    public void Everything_has_a_sound_that_fits_it()
    {
        var unknown = RecipeBook.Find(new("sfx_nameless"));
        var voices = Enumerable.Range(0, Plot.Count).SelectMany(plot => Plot.Get(plot).Toys)
            .Select(thing => Neighbour.VoiceOf(thing.Toy));
        Assert.All(voices.Distinct(), voice => Assert.NotSame(unknown, RecipeBook.Find(new(voice))));
    }

    [Fact]
    public void The_sea_is_heard_only_on_the_coast()
    {
        var play = Open("Way").Run(.5f);
        Assert.True(Sound.IsPlaying(SFX.tsg_ambience_countryside_loop));
        Assert.False(Sound.IsPlaying(SFX.tsg_ambience_beach_loop));
        Train.TeleportAndPark(Train.GetClosestDistanceOnTrack(new(Railway.MiddleOf(22), 0, Railway.RailsZ)));
        Train.sSpeed = 0;
        play.Run(2);
        Assert.False(Sound.IsPlaying(SFX.tsg_ambience_countryside_loop));
        Assert.True(Sound.IsPlaying(SFX.tsg_ambience_beach_loop));
    }

    /// <summary>The land, and an eye that can be put anywhere.</summary>
    sealed class Bare : Scene
    {
        protected override void Build()
        {
            Add("Camera", angles: new(LineCamera.Lens.Pitch, 0, 0))
                .Add<Camera>(camera => (camera.IsMain, camera.FieldOfView) = (true, LineCamera.Lens.FieldOfView));
            this.AddLand();
        }
    }
}
