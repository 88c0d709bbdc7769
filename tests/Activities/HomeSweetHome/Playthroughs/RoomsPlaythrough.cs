using Toybox.Toys.Household;

namespace Mobbi.HomeSweetHome.Tests;

/// <summary>
/// Automated playthrough of the multi-room house: runs the mixer until it splatters, washes hands, reads a book, grows tomatoes, and scares
/// the bird away.
/// </summary>
sealed class RoomsPlaythrough() : Playthrough("HomeSweetHome/Rooms")
{
    /// <summary>Rooms of the house, in the order of their portrait buttons.</summary>
    enum Room { Kitchen, Bathroom, Bedroom, Terrace, Roof }

    SceneController_ROOM house = null!;

    protected override void Play()
    {
        house = Require<SceneController_ROOM>();
        GoTo(Room.Kitchen);
        OpenWindow();
        SplatterPicture();
        Wait(3);
        EatPizza();
        GoTo(Room.Bathroom);
        UseBathroom();
        GoTo(Room.Bedroom);
        ReadBook();
        GoTo(Room.Terrace);
        GrowTomatoes();
        GoTo(Room.Roof);
        ScareBird();
    }

    void GoTo(Room room)
    {
        var portrait = house.canvasButtons[(int)room];
        RepeatUntil("the camera is there", () => house.CurrentIntrestPoint == portrait.intrestPoint, () =>
        {
            if (portrait.button.IsInteractable) Tap(portrait);
        });
        Wait(1.2f);
    }

    void OpenWindow()
    {
        var window = Require<PassageDoor>();
        RepeatUntil("the window is open", () => window.IsFullyOpen, () =>
        {
            Tap(window);
            Wait(1);
        });
    }

    void SplatterPicture()
    {
        var mixer = Require<FoodMixer>();
        var isSplattered = Watch(() => mixer.splatEffect.IsShowing);
        RepeatUntil("the picture is splattered", isSplattered, () =>
        {
            if (mixer.IsTouchable && CanTouch(mixer)) Tap(mixer);
        });
        Wait(.3f);
        TakeScreenshot("Four taps are too many");
    }

    void EatPizza()
    {
        var pizza = FindAll<Pizza_ROOM>().Find(pizza => !pizza.IsAttached && CanTouch(pizza));
        if (pizza is null) return;
        Tap(pizza);
        Wait(1.2f);
        TakeScreenshot("Pizza!");
        RepeatUntil("it is eaten", () => !pizza.IsAlive(), () =>
        {
            if (CanTouch(pizza.dad)) Tap(pizza.dad);
            Wait(1);
        });
    }

    void UseBathroom()
    {
        TakeScreenshot("The bathroom");
        TakeShower();
        UseToilet();
    }

    void TakeShower()
    {
        var shower = Require<Shower_ROOM>();
        if (!shower.IsWaterOn) Tap(shower);
        Wait(1);
        TakeScreenshot("Water, marsh!");
    }

    void UseToilet()
    {
        var toilet = Require<Toilet_ROOM>();
        var hasBegun = Watch(() => toilet.IsStoryRunning);
        RepeatUntil("somebody has to go", hasBegun, () =>
        {
            if (toilet.toiletAttachpoint.IsOccupiedBy(toilet.mother)) Drag(toilet.mother, Target.OnScreen(.5f, .2f));
            else if (CanTouch(toilet)) Tap(toilet);
            Wait(3);
        });
        Wait(1.5f);
        TakeScreenshot("Nobody looks");
        var areHandsWashed = Watch(() => toilet.sink.usingSinkVFX.IsPlaying);
        WaitUntil("the hands are being washed", areHandsWashed);
        Wait(1);
        TakeScreenshot("Clean hands");
        WaitForReward("all are proud", () => !toilet.IsStoryRunning);
    }

    void ReadBook()
    {
        var girl = Require<Wrenna_ROOM>();
        RepeatUntil("she reads", () => girl.hands.IsOccupiedBy(girl.book), () =>
        {
            if (CanTouch(girl.book)) Tap(girl.book);
            Wait(3);
        });
        var radio = Require<Radio_ROOM>();
        if (!radio.IsRadioMusicOn) Tap(radio);
        Wait(1);
        TakeScreenshot("A book, a nap and some music");
        var dog = Require<Pug_ROOM>();
        if (dog.IsAsleep && CanTouch(dog)) Tap(dog);
    }

    void GrowTomatoes()
    {
        var tomatoes = Require<TomatoGrowth_ROOM>();
        RepeatUntil("there are three tomatoes", () => tomatoes.VisibleTomatoCount == 3, () =>
        {
            Tap(tomatoes);
            Wait(.8f);
        });
        var can = Require<WateringCan>();
        if (!can.IsAutoWatering) Tap(can);
        Wait(1.8f);
        TakeScreenshot("On the terrace");
    }

    void ScareBird()
    {
        var cat = Require<Cat_ROOM>();
        var bird = Require<Bird_ROOM>();
        Wait(3);
        TakeScreenshot("The bird is coming");
        // Sometimes waits for the idle prompt.
        Wait(PickRandom(0, 9));
        var hasFlown = Watch(() => bird.CurrentPosition is Bird_ROOM.HousePosition.Garden);
        if (cat.IsTouchable && CanTouch(cat) && cat.benchAttachPoint.IsAvailable && PickRandom(true, false))
            Drag(cat, onto: cat.benchAttachPoint);
        RepeatUntil("the bird has flown", hasFlown, () =>
        {
            if (bird.IsTouchable && CanTouch(bird) && PickRandom(true, false)) Tap(bird);
            else if (cat.IsTouchable && CanTouch(cat)) Tap(cat);
            Wait(2);
        });
        TakeScreenshot("Meow");
        WaitForReward("the roof belongs to the cat", () => !bird.IsFlying);
    }
}
