using Toybox.Toys.Thoughts;

namespace Mobbi.PlayHouse;

/// <summary>Family in the kitchen: two kids, their parents, and a shared thought bubble with food.</summary>
static class KitchenFamily
{
    /// <summary>Adds all family members to the kitchen and returns them, kids first.</summary>
    public static KitchenCharacter[] AddTo(KitchenBuilder kitchen) =>
    [
        AddCharacter<KitchenCharacterChild>(kitchen, Family.Daughter, yaw: 200),
        AddCharacter<KitchenCharacterChild>(kitchen, Family.Son, yaw: 215),
        AddCharacter<KitchenCharacterAdult>(kitchen, Family.Mom, yaw: 150),
        AddCharacter<KitchenCharacterAdult>(kitchen, Family.Dad, yaw: 150),
    ];

    static KitchenCharacter AddCharacter<T>(KitchenBuilder kitchen, Appearance appearance, float yaw) where T : KitchenCharacter, new()
    {
        var character = kitchen.Scene.AddPerson<T>(appearance, default, yaw);
        character.Require<Animator>().Controller = FamilyAnimators.Hungry;
        character.room = kitchen.Room;
        character.voice = new(appearance);
        character.zPos = -1.9f;
        // The small radius lets characters pass each other in front of the table.
        character.Add<Walker>(static walker =>
        {
            walker.Speed = 2.4f;
            walker.Radius = .12f;
        });
        character.ItemHoldParent = character.Object.AddChild("Hands").Transform;
        var hands = character.ItemHoldParent.Add<HandsFollower>();
        hands.left = character.Object.Require(HoldSockets.LeftHand).Transform;
        hands.right = character.Object.Require(HoldSockets.RightHand).Transform;
        character.eatingParticles = character.Object.AddCrumbs();
        kitchen.AddPrompt(character.Object, character.Prompt);
        return character;
    }

    /// <summary>Adds the thought bubble with a full plate that appears above a hungry character.</summary>
    public static void AddFoodThought(KitchenBuilder kitchen)
    {
        var foodThought = kitchen.Scene.Add<FoodThought>(name: "Wish");
        foodThought.room = kitchen.Room;
        foodThought.thought = kitchen.Scene.Add("Thought").AddThoughtBubble<PictureBubble>(width: 1.5f, cloudOffset: new(.55f, .75f));
        foodThought.thought.Picture = CreatePictureOfFullPlate();
    }

    static Texture CreatePictureOfFullPlate()
    {
        Portrait portrait = new()
        {
            Width = 256,
            Yaw = 0,
            Pitch = 24,
            Margin = .04f,
            Customise = static sceneObject =>
            {
                var plate = Toy.Plate();
                var apple = Toy.Apple();
                sceneObject.WithModel(plate.Model!, plate.Colour);
                sceneObject.AddChild("Apple", new(0, .08f, 0), scale: 2.6f).WithModel(apple.Model!, apple.Colour);
            },
        };
        return portrait.CreateTexture();
    }
}
