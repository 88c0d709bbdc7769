using Toybox.Toys.Household;

namespace Mobbi.HomeSweetHome.Tests;

/// <summary>
/// Automated playthrough of the house with several rooms: runs the mixer until it splatters, washes hands, reads a book, grows tomatoes,
/// and scares the bird.
/// </summary>
sealed class RoomsRound() : Round("HomeSweetHome/Rooms")
{
    const int Kitchen = 0;
    const int Bathroom = 1;
    const int Bedroom = 2;
    const int Terrace = 3;
    const int Roof = 4;

    SceneController_ROOM house = null!;

    protected override void Play()
    {
        house = Require<SceneController_ROOM>();
        Mix();
        WashHands();
        Read();
        Water();
        ScareBird();
    }

    void GoTo(int room)
    {
        var portrait = house.canvasButtons[room];
        Until("the camera is there", () => house.CurrentIntrestPoint == portrait.intrestPoint, () =>
        {
            if (portrait.button.IsInteractable) Tap(portrait);
        });
        Wait(1.2f);
    }

    void Mix()
    {
        GoTo(Kitchen);
        var window = Require<PassageDoor>();
        Until("the window is open", () => window.IsOpen, () =>
        {
            Tap(window);
            Wait(1);
        });
        var mixer = Require<FoodMixer>();
        var splattered = Watch(() => mixer.splatEffect.IsShowing);
        Until("the picture is splattered", splattered, () =>
        {
            if (mixer.IsTouchable && CanTouch(mixer)) Tap(mixer);
        });
        Wait(.3f);
        Show("Four taps are too many");
        var dad = mixer.dad!;
        Wait(3);
        if (All<Pizza_ROOM>().Find(pizza => !pizza.IsAttached && CanTouch(pizza)) is not { } pizza) return;
        Tap(pizza);
        Wait(1.2f);
        Show("Pizza!");
        Until("it is eaten", () => !pizza.IsAlive(), () =>
        {
            if (CanTouch(dad)) Tap(dad);
            Wait(1);
        });
    }

    void WashHands()
    {
        GoTo(Bathroom);
        Show("The bathroom");
        var toilet = Require<Toilet_ROOM>();
        var shower = Require<Shower_ROOM>();
        if (!shower.IsWaterOn) Tap(shower);
        Wait(1);
        Show("Water, marsh!");
        var begun = Watch(() => toilet.IsStoryOn);
        Until("somebody has to go", begun, () =>
        {
            if (toilet.toiletAttachpoint.IsOccupiedBy(toilet.mother)) Drag(toilet.mother, Target.OnScreen(.5f, .2f));
            else if (CanTouch(toilet)) Tap(toilet);
            Wait(3);
        });
        Wait(1.5f);
        Show("Nobody looks");
        var washed = Watch(() => toilet.sink.usingSinkVFX.IsPlaying);
        WaitUntil("the hands are being washed", washed);
        Wait(1);
        Show("Clean hands");
        Reward("all are proud", () => !toilet.IsStoryOn);
    }

    void Read()
    {
        GoTo(Bedroom);
        var girl = Require<Wrenna_ROOM>();
        Until("she reads", () => girl.hands.IsOccupiedBy(girl.book), () =>
        {
            if (CanTouch(girl.book)) Tap(girl.book);
            Wait(3);
        });
        if (Require<Radio_ROOM>() is { IsRadioMusicOn: false } radio) Tap(radio);
        Wait(1);
        Show("A book, a nap and some music");
        if (Require<Pug_ROOM>() is { IsAsleep: true } dog && CanTouch(dog)) Tap(dog);
    }

    void Water()
    {
        GoTo(Terrace);
        var tomatoes = Require<TomatoGrowth_ROOM>();
        Until("there are three tomatoes", () => tomatoes.TomatoHeight == 3, () =>
        {
            Tap(tomatoes);
            Wait(.8f);
        });
        var can = Require<WateringCan>();
        if (!can.IsWateringAlone) Tap(can);
        Wait(1.8f);
        Show("On the terrace");
    }

    void ScareBird()
    {
        GoTo(Roof);
        var cat = Require<Cat_ROOM>();
        var bird = Require<Bird_ROOM>();
        Wait(3);
        Show("The bird is coming");
        // In some runs, waits for the hint.
        Wait(AnyOf(0, 9));
        var scared = Watch(() => bird.CurrentPosition is Bird_ROOM.HousePosition.Garden);
        if (cat.IsTouchable && CanTouch(cat) && cat.benchAttachPoint.IsAvailable && AnyOf(true, false))
            Drag(cat, onto: cat.benchAttachPoint);
        Until("the bird has flown", scared, () =>
        {
            if (bird.IsTouchable && CanTouch(bird) && AnyOf(true, false)) Tap(bird);
            else if (cat.IsTouchable && CanTouch(cat)) Tap(cat);
            Wait(2);
        });
        Show("Meow");
        Reward("the roof belongs to the cat", () => !bird.IsFlying);
    }
}
