namespace Mobbi.Treehouse.Tests;

public sealed class EatTests
{
    /// <summary>Time that a figure takes to finish food or a drink, in seconds.</summary>
    const float MealTime = 15;

    readonly PlaySession play;
    readonly SceneController_EATH camp;

    public EatTests()
    {
        TreehouseSet.Register();
        play = PlaySession.Open(PlaySet.SelectEntryScene("Treehouse/Eat")).Wait(4);
        camp = SceneController_EATH.Instance;
    }

    Tottle_TH Grandmother => camp.figs[0];

    Tottle_TH Kid => camp.figs[1];

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Repeated_quick_taps_do_not_change_the_size_or_rotation_of_the_radio(bool isGuitarPlayed)
    {
        var radio = camp.music.radio;
        var rotation = radio.Transform.LocalRotation;
        var size = radio.Transform.LocalScale;
        if (isGuitarPlayed) camp.music.guitar.AttachToPoint(Kid.GuitarHoldPoint);

        for (int i = 0; i < 6; i++) play.Tap(radio.Name).Wait(.05f);
        play.Wait(2);

        Assert.False(camp.music.IsRadioMusicOn);
        Assert.Equal((rotation, size), (radio.Transform.LocalRotation, radio.Transform.LocalScale));
    }

    [Fact]
    public void A_swaying_figure_laughs_at_a_tap_and_stops_swaying_when_the_music_ends()
    {
        var listener = TurnOnRadio();

        play.Tap(listener.Name).WaitUntil(() => listener.CurrentState is LaughingState, timeout: 1);
        play.Tap(camp.music.radio.Name).Wait(6);

        Assert.DoesNotContain(camp.figs, static figure => figure.CurrentState is SwayingState);
    }

    [Fact]
    public void A_swaying_figure_takes_a_mug_and_drinks()
    {
        var listener = TurnOnRadio();

        play.Drag("Mug", listener.MugHoldPoint.Transform.Position, holdSeconds: .5f);

        var mug = Assert.IsType<BaseProp>(Assert.Single(listener.HeldProps));
        play.WaitUntil(() => !mug.IsAlive(), timeout: MealTime);
    }

    [Fact]
    public void The_squirrel_makes_room_for_a_figure_that_was_above_its_spot_when_it_came()
    {
        var hunt = camp.hunt;
        var sitter = Kid;
        var attachPoint = hunt.squirrelAttachPoints[1];
        sitter.Transform.Position = attachPoint.Transform.Position.Add(y: .9f);
        hunt.squirrel.SitAt(attachPoint);

        sitter.AttachToPoint(attachPoint);
        play.Wait(1);

        Assert.True(Vector3.Distance(hunt.squirrel.Transform.Position, sitter.Transform.Position) > 1);
    }

    [Fact]
    public void Fireflies_can_be_touched_only_while_they_are_visible()
    {
        Assert.Contains(Scenes.FindAll<FireFly>(), CanBeTouched);
        play.Wait(14);
        Assert.DoesNotContain(Scenes.FindAll<FireFly>(), CanBeTouched);

        bool CanBeTouched(FireFly fly) => Pointers.FindHits(PixelOf(fly.Transform.Position)).Any(hit => hit.Object == fly.Object);
    }

    [Fact]
    public void Food_that_is_dragged_to_a_hand_is_eaten()
    {
        var food = OpenLarder();

        play.Drag(food.Name, Kid.FoodHoldPoint.Transform.Position, holdSeconds: .5f);

        Assert.Same(food, Assert.Single(Kid.HeldProps));
        play.WaitUntil(() => !food.IsAlive(), timeout: MealTime);
    }

    [Fact]
    public void A_figure_that_waits_for_food_does_not_take_the_guitar()
    {
        var food = OpenLarder();
        var guitar = camp.music.guitar;
        var hungryFigure = Kid;
        var finger = play.Touch(PixelOf(guitar.Transform.Position.Add(y: .3f)));
        food.FlyTo(hungryFigure.FoodHoldPoint);

        finger.MoveTo(PixelOf(hungryFigure.GuitarHoldPoint.Transform.Position), seconds: .2f).Wait(.3f).Lift();
        play.WaitUntil(() => !food.IsAlive(), timeout: MealTime);

        Assert.Null(guitar.AttachPoint);
    }

    [Fact]
    public void Food_that_has_come_down_is_visible_and_a_tap_brings_it_to_a_figure()
    {
        var food = LowerFoodInBasket();

        play.Tap(PixelOf(food.Transform.Position.Add(y: .3f)));

        play.WaitUntil(() => !food.IsAlive(), timeout: MealTime);
    }

    [Fact]
    public void Food_that_is_held_in_the_basket_stays_there_when_the_basket_is_tapped()
    {
        var food = LowerFoodInBasket();
        var winch = camp.larder.winch;
        var position = play.GetTouchPoint(food.Name);
        var finger = play.Touch(position).MoveTo(position + new Vector2(0, 20));
        Assert.True(food.IsDragging);

        play.Tap(winch.Name).Wait(2);
        finger.Lift().Wait(1);

        Assert.Same(winch.winchAttachPoint, food.AttachPoint);
    }

    [Fact]
    public void A_figure_that_is_dropped_on_the_slide_slides_down()
    {
        play.Drag(Kid.Name, camp.slideTopPoint.Transform.Position);

        play.WaitUntil(() => Vector3.Distance(Kid.Transform.Position, Kid.slideReachPoint!.Position) < .1f, timeout: 10);
    }

    [Fact]
    public void A_figure_that_is_dropped_on_the_stool_sits_down_on_it()
    {
        var stool = Grandmother.AttachPoint!;
        play.Drag(Grandmother.Name, new Vector3(1, .5f, -1)).Wait(3);
        Assert.Null(Grandmother.AttachPoint);

        play.Drag(Grandmother.Name, stool.Transform.Position).Wait(1);

        Assert.Same(stool, Grandmother.AttachPoint);
    }

    [Fact]
    public void No_figure_covers_the_lowered_basket()
    {
        var winch = camp.larder.winch;
        play.Tap(winch.Name).WaitUntil(() => !winch.IsMoving);
        var basketCentre = winch.Transform.Position.Add(y: .3f);

        play.Drag(Kid.Name, basketCentre).Wait(5);

        play.Tap(PixelOf(basketCentre)).WaitUntil(() => !winch.IsAtBottom(), timeout: 3);
    }

    Vector2 PixelOf(Vector3 position) => Camera.GetCameraOf(camp).ToScreen(position).AsVector2();

    /// <summary>Turns the radio on, and returns a child that sways to the music.</summary>
    Tottle_TH TurnOnRadio()
    {
        var listener = Kid;
        play.Tap(camp.music.radio.Name).WaitUntil(() => listener.CurrentState is SwayingState);
        return listener;
    }

    /// <summary>Opens the larder, and returns the food behind its door.</summary>
    Food_EATH OpenLarder()
    {
        play.Tap("Larder door").WaitUntil(() => camp.larder.InfiniteFoodDoor.IsFullyOpen);
        return Assert.IsType<Food_EATH>(camp.larder.InfiniteFoodAttachPoint.Attached);
    }

    /// <summary>Sends food from the larder down in the basket, and returns the food.</summary>
    Food_EATH LowerFoodInBasket()
    {
        var winch = camp.larder.winch;
        var food = OpenLarder();
        play.Tap(food.Name).WaitUntil(() => winch.IsOccupied).WaitUntil(() => !winch.IsMoving);
        return food;
    }
}
