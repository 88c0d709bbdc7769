using static Mobbi.WorldAnimals.Tests.TestScenes;

namespace Mobbi.WorldAnimals.Tests;

public sealed class SafariTests
{
    readonly PlaySession play = Open("Safari");

    static SavannaActivityController Safari => SavannaActivityController.Instance!;

    [Fact]
    public void The_roar_of_the_lion_also_frightens_the_photographer()
    {
        var yorra = Safari.yorraThePhotographer;
        play.WaitUntil(() => yorra.Object.IsActive && yorra.CurrentWalkSpeed == 0, timeout: 20);

        play.Tap(Safari.adultLion.Transform.Position.Add(y: .6f));

        play.WaitUntil(() => yorra.animator.IsInState("Freak"), timeout: 3);
    }

    [Fact]
    public void Quick_taps_on_the_lion_do_not_delay_its_roar()
    {
        var giraffe = Safari.adultGiraffe.Transform;
        float startX = giraffe.Position.X;

        for (int i = 0; i < 8; i++) play.Tap(Safari.adultLion.Transform.Position.Add(y: .6f)).Wait(.1f);

        bool isFrightened = giraffe.Position.X != startX;
        Assert.True(isFrightened);
    }

    [Fact]
    public void The_roar_of_the_lion_shakes_the_camera()
    {
        var camera = Camera.Main!.Transform;
        var restPosition = camera.Position;

        play.Tap(Safari.adultLion.Transform.Position.Add(y: .6f));

        play.WaitUntil(() => Vector3.Distance(camera.Position, restPosition) > .2f, timeout: 2);
    }

    [Fact]
    public void The_crocodile_near_the_drinking_cub_is_clear_of_the_arrow_button_even_in_a_narrow_window()
    {
        Screen.Resize(width: 960, height: 720);
        var cub = Safari.lionCub;
        play.Touch(cub.Transform.Position.Add(y: .5f)).MoveTo(cub.wayPoints[^1].Position.Add(y: .5f)).Lift();

        play.WaitUntil(() => cub.crocodile.peekValue >= 1).Wait(2.5f);

        Assert.True(PixelOf(cub.crocodile.Transform.Position).X < play.GetTouchPoint("Right arrow").X - 50);
    }

    [Fact]
    public void The_cub_growls_at_a_tap()
    {
        var cub = Safari.lionCub;
        cub.roarProbability = 0;
        cub.DoBigRoar();
        play.Wait(3);

        play.Tap(cub.Transform.Position.Add(y: .4f)).Wait(.1f);

        Assert.True(cub.aSource!.IsPlaying);
    }

    [Fact]
    public void A_mother_who_is_put_down_in_front_of_her_calf_gets_a_kiss()
    {
        var mother = Safari.adultGiraffe;
        var calf = Safari.babyGiraffe;
        var body = mother.Transform.Position.Add(y: .6f);
        Drag(PixelOf(body), PixelOf(body.Add(x: .8f)), seconds: .6f);

        play.WaitUntil(() => mother.IsKissing && calf.IsKissing, timeout: 5);
    }

    [Fact]
    public void A_calf_that_is_put_down_beneath_its_mother_faces_her_for_the_kiss()
    {
        var mother = Safari.adultGiraffe;
        var calf = Safari.babyGiraffe;
        Drag(PixelOf(calf.Transform.Position.Add(y: .5f)), PixelOf(mother.Transform.Position.Add(x: 1.5f, y: .5f)), seconds: .6f);

        play.WaitUntil(() => mother.IsKissing && calf.IsKissing, timeout: 8);

        Assert.True(Vector3.Dot(mother.Transform.Forward, calf.Transform.Forward) < 0);
    }

    [Fact]
    public void A_giraffe_whose_kiss_was_interrupted_can_kiss_again()
    {
        var mother = Safari.adultGiraffe;
        var calf = Safari.babyGiraffe;
        StartKiss(mother, calf);
        play.Wait(.3f);

        calf.ToIdle();

        Assert.False(calf.IsKissing);
        play.Wait(3);
        StartKiss(mother, calf);
        play.WaitUntil(static () => Scenes.FindAll<KissHeart>().Count > 0, timeout: 3);
    }

    [Fact]
    public void An_animal_that_is_dropped_while_the_camera_is_zoomed_ends_up_in_the_normal_picture()
    {
        var lion = Safari.adultLion;
        CameraEffects.Instance!.ZoomFocus(new(3, 2, 0), distance: 13, duration: 10);
        play.Wait(3);
        Drag(PixelOf(lion.Transform.Position.Add(y: .6f)), new(Screen.Width - 5, 150), seconds: .2f);

        CameraEffects.Instance.ResetCamera();
        play.Wait(4);

        Assert.InRange(PixelOf(lion.Transform.Position).X, Screen.Width * .8f, Screen.Width);
    }

    void Drag(Vector2 start, Vector2 end, float seconds) => play.Touch(start).MoveTo(end, seconds).Lift();

    static void StartKiss(GiraffeAdult mother, GiraffeCalf calf)
    {
        mother.GiraffeKiss();
        calf.GiraffeKiss();
    }
}
