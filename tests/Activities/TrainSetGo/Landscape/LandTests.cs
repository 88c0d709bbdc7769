using Mobbi.TrainSetGo;
using Toybox.Toys.Sounds;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;
using static Toybox.Activities.Tests.TrainRide;

namespace Toybox.Activities.Tests;

public class LandTests
{
    const float Stride = 1.5f;

    [Theory, InlineData(1), InlineData(-1)]
    public void Land_and_sky_keep_their_positions_on_the_screen_when_the_train_has_completed_the_loop(int direction)
    {
        var play = OpenTrainSet("Way").Wait(.1f);
        Train.TeleportAndPark(direction > 0 ? .985f : .015f);
        Train.sSpeed = direction * Train.sMaxSpeed / 2;
        var camera = Camera.Main!.Transform;
        Dictionary<Renderer, float> GetVisibleOffsets() => play.Find("Land").GetAllInChildren<Renderer>()
            .Concat(play.Find("Sky").GetAllInChildren<Renderer>())
            .Where(static renderer => renderer.IsVisible)
            .ToDictionary(static renderer => renderer, renderer => renderer.Transform.Position.X - camera.Position.X);

        play.Wait(1);
        var before = GetVisibleOffsets();
        float previousX = camera.Position.X;
        for (int frame = 0; MathF.Abs(camera.Position.X - previousX) < Railway.SectionLength; frame++)
        {
            Assert.True(frame < 600, "It has not come round.");
            before = GetVisibleOffsets();
            previousX = camera.Position.X;
            World.Step();
        }
        var after = GetVisibleOffsets();
        Assert.InRange(before.Keys.Count(after.ContainsKey), before.Count - 6, before.Count);
        Assert.All(before.Keys.Where(after.ContainsKey), renderer => Assert.Equal(before[renderer], after[renderer], 1f));
    }

    [Theory, InlineData(1024, 768, 36), InlineData(1440, 720, 28)]
    public void Objects_are_switched_on_and_off_only_out_of_sight_and_few_are_active(int width, int height, float distance)
    {
        var play = PlaySession.Open(new Bare());
        Screen.Resize(width, height);
        var camera = Camera.Main!.Transform;
        var land = play.Find("Land");
        HashSet<Renderer> active = [];
        HashSet<Renderer> visible = [];
        for (float x = 0; x < Railway.LoopLength; x += Stride)
        {
            camera.Position = new Vector3(x, RailwayCamera.FocusHeight, Railway.GetRailsZ(x)) - camera.Forward * distance;
            World.Step();
            var now = land.GetAllInChildren<Renderer>().Where(renderer => renderer.IsActiveAndEnabled).ToHashSet();
            if (x > 0 && now.FirstOrDefault(renderer => renderer.IsVisible && !active.Contains(renderer)) is { } sudden)
                Assert.Fail($"{sudden} appears at {x}.");
            if (visible.FirstOrDefault(renderer => !now.Contains(renderer)) is { } gone) Assert.Fail($"{gone} vanishes at {x}.");
            active = now;
            visible = [.. now.Where(renderer => renderer.IsVisible)];
            Assert.InRange(active.Count, 20, 260);
        }
    }

    [Fact]
    public void Objects_in_front_of_the_rails_are_too_low_to_hide_the_train()
    {
        for (int plot = 0; plot < LandChunk.Count; plot++)
            foreach (var placed in LandChunk.Get(plot).Toys.Where(placed => placed.Toy.Role != RenderRole.Backdrop))
            {
                float distance = Railway.GetRailsZ(LandChunk.GetCentreX(plot) + placed.Position.X) - placed.Position.Z;
                if (distance < .1f) continue;
                float top = placed.Position.Y + placed.Size * placed.Toy.Bounds.Max.Y;
                // The object must be below the line of sight from the camera to the nearer rail.
                Assert.True(top < .24f * (distance - 1) + .26f, $"{placed.Toy.Name} at {placed.Position.X} in plot {plot}");
            }
    }

    [Fact]
    public void Every_object_has_a_sound_that_fits_it()
    {
        var unknown = RecipeBook.Find(new("sfx_nameless"));
        var voices = Enumerable.Range(0, LandChunk.Count).SelectMany(plot => LandChunk.Get(plot).Toys)
            .Select(placed => TrainGreeter.GetVoiceSound(placed.Toy));
        Assert.All(voices.Distinct(), voice => Assert.NotSame(unknown, RecipeBook.Find(new(voice))));
    }

    [Fact]
    public void The_sea_is_only_heard_on_the_coast()
    {
        var play = OpenTrainSet("Way").Wait(.5f);
        Assert.True(Sound.IsPlaying(SFX.tsg_ambience_countryside_loop));
        Assert.False(Sound.IsPlaying(SFX.tsg_ambience_beach_loop));
        Train.TeleportAndPark(Train.GetClosestDistanceOnTrack(new(Railway.GetSectionCentreX(22), 0, Railway.RailsZ)));
        Train.sSpeed = 0;
        play.Wait(2);

        Assert.False(Sound.IsPlaying(SFX.tsg_ambience_countryside_loop));
        Assert.True(Sound.IsPlaying(SFX.tsg_ambience_beach_loop));
    }

    /// <summary>Test scene that contains only the landscape and a movable camera.</summary>
    sealed class Bare : Scene
    {
        protected override void Build()
        {
            Add("Camera", angles: new(RailwayCamera.Lens.Pitch, 0, 0)).Add<Camera>(static camera =>
            {
                camera.IsMain = true;
                camera.FieldOfView = RailwayCamera.Lens.FieldOfView;
            });
            this.AddLand();
        }
    }
}
