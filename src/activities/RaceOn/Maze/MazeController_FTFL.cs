using Toybox.Toys.Mazes;

namespace Mobbi.RacingCars;

/// <summary>Racing maze scene controller. Each car has its own course: in the desert, in the snow or on a lawn.</summary>
public sealed class MazeController_FTFL : AbstractMazeController<MazeController_FTFL>
{
    /// <summary>Maze courses, in the order of the cars.</summary>
    public MazeCourse_FTFL[] courses = [];

    public ParticleSystem[] confettiParticles = [];

    internal void PlaySound(string sound)
    {
        if (IsActiveScene) Sound.Play(sound);
    }

    protected override void HandlePlayerSelection(Texture sprite)
    {
        Show(Array.Find(courses, course => course.Vehicle.Contains(sprite))!);
        base.HandlePlayerSelection(sprite);
    }

    protected override void HandleCue(MazeCue cue)
    {
        switch (cue)
        {
            case MazeCue.WallsAppear:
                PlaySound("pop");
                break;
            case MazeCue.WallsShown:
                PlaySound(SFX.rcrs_car_engine_start_01);
                break;
            case MazeCue.Arrived or MazeCue.VehicleTapped or MazeCue.Hint:
                PlaySound("car_horn");
                break;
            case MazeCue.ButtonPressed or MazeCue.MoveStarted:
                Sound.PlayIfIdle(SFX.rcrs_car_engine_loop);
                break;
            case MazeCue.MoveEnded or MazeCue.ButtonReleased or MazeCue.Left:
                StopSound(SFX.rcrs_car_engine_loop);
                break;
            case MazeCue.WallHit:
                PlaySound(SFX.rcrs_traffic_cone_hit);
                break;
            case MazeCue.Won:
                StopSound(SFX.rcrs_car_engine_loop);
                FlagTransitionController.Instance.WaveFlag();
                PlaySound(SFX.rem_kids_cheer);
                break;
            case MazeCue.StarFlies:
                PlaySound(SFX.rem_brick_starlight);
                foreach (var confetti in confettiParticles) confetti.Play();
                break;
            case MazeCue.StarShrinks:
                PlaySound(SFX.rem_mobbi_item_transition);
                break;
        }
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        Show(courses[0]);
    }

    void Show(MazeCourse_FTFL selectedCourse)
    {
        board.mazeThemeFilledPieces = selectedCourse.Walls;
        obstacleLayout.road.tileTextures = selectedCourse.Road;
        foreach (var course in courses) course.Ground.IsActive = course == selectedCourse;
        Transform[] buttons = [buttonPanel.buttonRight, buttonPanel.buttonLeft, buttonPanel.buttonUp, buttonPanel.buttonDown];
        foreach (var button in buttons) button.Children[0].Require<UiImage>().Colour = selectedCourse.ArrowColour;
    }
}
