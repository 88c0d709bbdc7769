using Mobbi;
using Toybox.Toys.Faces;
using Toybox.Toys.People;

namespace Toybox.Toys.Tests.Things;

public class DraggableFoodTests
{
    readonly PlaySession play = PlaySession.Open<Canteen>();
    readonly Snack snack;
    readonly Eater eater;
    readonly Oven oven;

    public DraggableFoodTests()
    {
        snack = play.Find<Snack>("Snack");
        eater = play.Find<Eater>("Eater");
        oven = play.Find<Oven>("Oven");
    }

    [Fact]
    public void Characters_and_ovens_get_ready_while_food_is_dragged_over_them()
    {
        var finger = play.Touch("Snack").MoveTo(PixelAt(-6, 2)).Wait(.1f);
        Assert.True(eater.IsHolding);
        Assert.True(DraggableFood.IsAnyDragged);
        finger.MoveTo(PixelAt(6, 2.5f)).Wait(.5f);
        Assert.True(oven.IsOpen);
        Assert.False(eater.IsHolding);
        Assert.Equal(2, snack.Transform.Position.Y, .01f);
        finger.MoveTo(PixelAt(-6, 2)).Lift().Wait(.1f);
        Assert.True(eater.IsHolding);
        Assert.False(oven.IsOpen);
        Assert.False(DraggableFood.IsAnyDragged);
        Assert.Same(eater.Transform, snack.Transform.Parent);
    }

    [Theory]
    [InlineData(-1, 3, 2, "Eater")]
    [InlineData(1, 3, 2, "Oven")]
    [InlineData(1, -3, .3f, "Oven")]
    [InlineData(1, 7, .15f, null)]
    public void Released_food_goes_to_the_nearest_place_unless_it_is_flicked(float x, float y, float seconds, string? receiver)
    {
        play.Touch("Snack").MoveTo(PixelAt(x, y), seconds).Lift().Wait(8);
        Assert.Equal(receiver, snack.AliveOrNull()?.Transform.Parent!.Name);
    }

    [Fact]
    public void Food_is_destroyed_if_all_places_are_full()
    {
        eater.Object.AddChild("Bun");
        oven.Object.AddChild("Loaf");
        play.Drag("Snack", new Vector3(-6, 2, 0), holdSeconds: .3f).Wait(.1f);
        Assert.False(snack.IsAlive);
        Assert.False(eater.IsHolding);
    }

    [Fact]
    public void Second_finger_has_no_effect_and_destroyed_food_ends_the_drag()
    {
        play.Touch("Snack").MoveTo(PixelAt(-6, 2));
        play.Touch(PixelAt(-6, 2.2f)).MoveTo(PixelAt(6, 2)).Lift().Wait(.1f);
        Assert.True(snack.IsDragged);
        Assert.True(eater.IsHolding);
        snack.Object.Destroy();
        play.Wait(.1f);
        Assert.False(eater.IsHolding);
        Assert.False(DraggableFood.IsAnyDragged);
    }

    [Fact]
    public void Character_holds_food_at_its_grip_and_the_player_can_take_it_away()
    {
        var cook = play.Find<ComplexCharacter>("Cook");
        snack.eaters.Add(cook);
        snack.HoldInHandsRef.LocalPosition = new(0, .4f, 0);
        play.Drag("Snack", new Vector3(-3, 6, 0), holdSeconds: .5f).Wait(1);
        Assert.Same(cook.ItemHoldParent, snack.Transform.Parent);
        Assert.Equal(0, Vector3.Distance(cook.ItemHoldParent!.Position, snack.HoldInHandsRef.Position), .01f);
        play.Drag("Snack", new Vector3(6, 2, 0), holdSeconds: .5f).Wait(1);
        Assert.Same(oven.Transform, snack.Transform.Parent);
    }

    static Vector2 PixelAt(float x, float y) => Camera.Main!.ToScreen(new(x, y, 0)).AsVector2();

    sealed class Canteen : Scene
    {
        protected override void Build()
        {
            Add<Camera>(new(0, 2, -24));
            var snack = Add(Toy.Football(), new(0, 2, 0), name: "Snack").Add<Snack>();
            snack.eaters.Add(Add<Eater>(new(-6, 2, 0)));
            var cook = Add(Toy.RoundPerson(Characters.Cook), new(-3, 4.7f, 0), yaw: 180, name: "Cook");
            cook.AddCharacter<ComplexCharacter>(character =>
            {
                character.ItemHoldParent = cook.Find(HoldSockets.BothHands)!.Transform;
                character.snapRefTransform = cook.AddChild("Chest", new(0, 1.1f, 0)).Transform;
            });
            snack.ovens.Add(Add<Oven>(new(6, 2, 0)));
        }
    }

    sealed class Snack : DraggableFood
    {
        public readonly List<ICanHoldItem> eaters = [];
        public readonly List<Oven> ovens = [];

        protected override IReadOnlyList<ICanHoldItem> Holders => eaters;

        protected override IReadOnlyList<IFoodPlace> Places => ovens;
    }

    sealed class Oven : Component, IFoodPlace
    {
        public bool IsOpen { get; private set; }

        public Transform FoodSpot => Transform;

        public void HandleHoveredOver() => IsOpen = true;

        public void HandleHoveredAway() => IsOpen = false;
    }

    sealed class Eater : Component, ICanHoldItem
    {
        public bool IsHolding { get; private set; }

        public Mobbi.Animal? Animal => null;

        public Transform ItemHoldParent => Transform;

        public Transform SnapRefTransform => Transform;

        public void HoldItem() => IsHolding = true;

        public void ReleaseItem() => IsHolding = false;

        public void AssignItem(IHoldable holdable) => holdable.Transform.Parent = Transform;

        public void HandleItemDragAttachedToCharacter(DraggableItem item) { }

        public void Register() { }

        public void Unregister() { }
    }
}
