namespace Mobbi.AnimalNurturing;

/// <summary>Garden in front of the house, where the player chooses one of three pets.</summary>
sealed class PetSelectionGarden(SubScene scene)
{
    // The cat and the door are left of the middle, to leave room for the elephant's ears.
    const float DoorX = -.55f;

    /// <summary>Adds the garden in front of the house, and returns its parent object.</summary>
    public SceneObject Build()
    {
        var garden = scene.Add("Choice");
        using var _ = scene.WithParent(garden.Transform);
        scene.Add(new FloorPanel(Pattern.Slabs(new(0xE9DCC0))) { BackZ = RoomBuilder.BackZ });
        scene.Add(new WallPanel(Pattern.Boards(new(0xF6E8C4))) { LowerPattern = Pattern.Bricks(new(0xE8B48E)), LowerHeight = 1.6f },
            new(0, 0, RoomBuilder.BackZ));
        scene.Add("Porch", new(DoorX, 0, RoomBuilder.BackZ - .2f)).WithModel(HouseToys.Porch);
        scene.Add(Toy.Heart(), new(DoorX, 6.6f, RoomBuilder.BackZ - 1), scale: 1.1f).AddTapResponse(sound: "sfx_heart_pop");
        // The flower tubs are in front of the pets, because the player could not tap them if they were behind the pets.
        scene.Add(Toy.FlowerTub(), new(-7.2f, 0, -1.7f)).AddTapResponse(sound: "sfx_leaves_rustle");
        scene.Add(Toy.FlowerTub(), new(7.1f, 0, -1.7f)).AddTapResponse(sound: "sfx_leaves_rustle");
        var wavingPets = garden.Add<WavingPets>();
        wavingPets.pets.Add(AddPetOnPlinth(slot: 0, x: -5, PetType.Bear, RoomState.Kitchen));
        wavingPets.pets.Add(AddPetOnPlinth(slot: 1, DoorX, PetType.Cat, RoomState.Bedroom));
        wavingPets.pets.Add(AddPetOnPlinth(slot: 2, x: 4.75f, PetType.Elephant, RoomState.Bathroom));
        return garden;
    }

    /// <summary>Adds a pet that the player can choose, on a plinth.</summary>
    /// <param name="slot">Index of the plinth, from left to right.</param>
    /// <param name="room">Room that gives the plinth its colour.</param>
    SceneObject AddPetOnPlinth(int slot, float x, PetType pet, RoomState room)
    {
        var colour = RoomColours.GetColour(room).Mix(Palette.Milk, .35f);
        scene.Add($"Plinth {slot + 1}", new(x, 0, 0)).WithModel(HouseToys.Plinth, colour);
        var sceneObject = scene.Add(AnimalNurturingSet.CreatePet(pet), new(x, .98f, 0), SubScene.FacingCamera, PetBuilder.Size);
        sceneObject.Add<PetSelection>().petIndex = pet;
        return sceneObject;
    }
}
