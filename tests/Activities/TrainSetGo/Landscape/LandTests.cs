using Toybox.Toys.Sounds;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;
using static Mobbi.TrainSetGo.Tests.TrainRide;

namespace Mobbi.TrainSetGo.Tests;

public class LandTests
{
    const float Stride = 1.5f;

    /// <summary>
    /// Maximum number of renderers at the edge of the view that may be culled in one of two compared frames but not the other.
    /// </summary>
    const int MaxRenderersAtEdge = 6;

    [Theory, InlineData(1), InlineData(-1)]
    public void Land_and_sky_keep_their_positions_on_the_screen_when_the_train_has_completed_the_loop(int direction)
    {
        var play = OpenTrainSet(place: "Way").Wait(.1f);
        Train.TeleportAndPark(direction > 0 ? .985f : .015f);
        Train.sSpeed = direction * Train.sMaxSpeed / 2;
        play.Wait(1);
        var camera = Camera.Main!.Transform;
        var before = StepUntilCameraJumps();
        var after = GetVisibleOffsets();
        Assert.InRange(before.Keys.Count(after.ContainsKey), before.Count - MaxRenderersAtEdge, before.Count);
        Assert.All(before.Keys.Where(after.ContainsKey), renderer => Assert.Equal(before[renderer], after[renderer], 1f));

        // Advances the game until the camera jumps, and returns the offsets from the last frame before the jump.
        Dictionary<Renderer, float> StepUntilCameraJumps()
        {
            for (int frame = 0; frame < 600; frame++)
            {
                var offsets = GetVisibleOffsets();
                float previousX = camera.Position.X;
                World.Step();
                if (MathF.Abs(camera.Position.X - previousX) >= Railway.SectionLength) return offsets;
            }
            throw new TimeoutException("The train has not reached the end of the line.");
        }

        // Returns the x coordinate of each visible object of the landscape, relative to the camera.
        Dictionary<Renderer, float> GetVisibleOffsets() => play.Find("Land").GetAllInChildren<Renderer>()
            .Concat(play.Find("Sky").GetAllInChildren<Renderer>())
            .Where(static renderer => renderer.IsVisible)
            .ToDictionary(static renderer => renderer, renderer => renderer.Transform.Position.X - camera.Position.X);
    }

    [Theory, InlineData(1024, 768, 36), InlineData(1440, 720, 28)]
    public void Objects_are_switched_on_and_off_only_out_of_sight_and_few_are_active(int width, int height, float distance)
    {
        var play = PlaySession.Open(new LandTestScene());
        Screen.Resize(width, height);
        var camera = Camera.Main!.Transform;
        var land = play.Find("Land");
        HashSet<Renderer> previouslyActive = [];
        HashSet<Renderer> previouslyVisible = [];
        for (float x = 0; x < Railway.LoopLength; x += Stride)
        {
            camera.Position = new Vector3(x, RailwayCamera.FocusHeight, Railway.GetRailsZ(x)) - camera.Forward * distance;
            World.Step();
            var active = land.GetAllInChildren<Renderer>().Where(static renderer => renderer.IsActiveAndEnabled).ToHashSet();
            var visible = active.Where(static renderer => renderer.IsVisible).ToHashSet();

            if (x > 0) AssertNone(visible.Except(previouslyActive), $"appears in view at {x}.");
            AssertNone(previouslyVisible.Except(active), $"disappears in view at {x}.");
            Assert.InRange(active.Count, 20, 260);
            previouslyActive = active;
            previouslyVisible = visible;
        }
    }

    static void AssertNone(IEnumerable<Renderer> renderers, string failure)
    {
        var first = renderers.FirstOrDefault();
        Assert.True(first is null, $"{first} {failure}");
    }

    [Fact]
    public void Objects_in_front_of_the_rails_are_too_low_to_hide_the_train()
    {
        for (int plot = 0; plot < LandPlot.Count; plot++)
            foreach (var placed in LandPlot.Get(plot).Toys.Where(placed => placed.Toy.Role != RenderRole.Backdrop))
            {
                float distance = Railway.GetRailsZ(LandPlot.GetCentreX(plot) + placed.Position.X) - placed.Position.Z;
                if (distance < .1f) continue;
                float top = placed.Position.Y + placed.Size * placed.Toy.Bounds.Max.Y;
                Assert.True(top < GetSightLineHeight(distance), $"{placed.Toy.Name} at {placed.Position.X} in plot {plot}");
            }
    }

    // Returns the height of the line of sight from the camera to the nearer rail, at a distance in front of the rails.
    static float GetSightLineHeight(float distance) => .24f * (distance - 1) + .26f;

    [Fact]
    public void Every_object_has_a_sound_that_fits_it()
    {
        var unknown = RecipeBook.Find(new("sfx_nameless"));
        var voices = Enumerable.Range(0, LandPlot.Count).SelectMany(plot => LandPlot.Get(plot).Toys)
            .Select(placed => ToySounds.GetTapSound(placed.Toy));
        Assert.All(voices.Distinct(), voice => Assert.NotSame(unknown, RecipeBook.Find(new(voice))));
    }

    [Fact]
    public void The_sea_is_only_heard_on_the_coast()
    {
        var play = OpenTrainSet(place: "Way").Wait(.5f);
        Assert.True(Sound.IsPlaying(SFX.tsg_ambience_countryside_loop));
        Assert.False(Sound.IsPlaying(SFX.tsg_ambience_beach_loop));
        Train.TeleportAndPark(Train.GetClosestDistanceOnTrack(new(Railway.GetSectionCentreX(22), 0, Railway.RailsZ)));
        Train.sSpeed = 0;
        play.Wait(2);

        Assert.False(Sound.IsPlaying(SFX.tsg_ambience_countryside_loop));
        Assert.True(Sound.IsPlaying(SFX.tsg_ambience_beach_loop));
    }

    /// <summary>Test scene that contains only the landscape and a movable camera.</summary>
    sealed class LandTestScene : Scene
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
