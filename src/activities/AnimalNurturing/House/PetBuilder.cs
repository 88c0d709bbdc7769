namespace Mobbi.AnimalNurturing;

/// <summary>Builds the three pets and their behaviours. Only the pet that the player has chosen is visible.</summary>
sealed class PetBuilder(SubScene scene, SceneController_PETSMenu house)
{
    /// <summary>Scale of the pets, at which a pet fills half of the screen height.</summary>
    public const float Size = 1.75f;

    /// <summary>Adds the pets and their behaviours to the scene.</summary>
    public void Build()
    {
        // The parent is not rotated. The pets inside are rotated towards the camera. The parent is activated together with the chosen pet.
        var parent = scene.MakeTemplate("Pet");
        house.pet = parent.Add<AN_Pet>();
        parent.AddTouchArea(new Vector3(3.4f, 5.2f, 2), new(0, 2.6f, 0));
        house.petAnimator = parent.Add<AN_PetAnimator>();
        house.pet.petPrefabs = [.. Enum.GetValues<PetType>().Select(pet => AddPetPrefab(pet, parent.Transform))];
        MakeEarsTouchable(house.pet.petPrefabs[(int)PetType.Elephant]);
        AddBehaviours();
    }

    SceneObject AddPetPrefab(PetType pet, Transform parent)
    {
        var sceneObject = scene.Add(Pets.GetPrefab(pet), yaw: SubScene.FacingCamera, scale: Size, parent: parent);
        return SubScene.MakeTemplate(sceneObject.DisableColliders());
    }

    /// <summary>Adds touch areas for the elephant's ears, which stick out of the touch area that all pets have.</summary>
    static void MakeEarsTouchable(SceneObject elephant)
    {
        const float EarRadius = .7f;
        elephant.Require(Joint.EarLeft).Object.AddTouchArea(EarRadius, new(-.8f, 0, 0));
        elephant.Require(Joint.EarRight).Object.AddTouchArea(EarRadius, new(.8f, 0, 0));
    }

    void AddBehaviours()
    {
        var behaviours = scene.Add("Mind");
        house.behaviours = behaviours.Add<PetBehaviourScheduler>();
        house.hello = behaviours.Add<HelloBehaviour>();
        house.petting = behaviours.Add<PettingBehaviour>();
        house.care = behaviours.Add<CareBehaviour>();
        house.sleeping = behaviours.Add<SleepingBehaviour>();
        house.lackOfCare = behaviours.Add<LackOfCareBehaviour>(static lackOfCare => lackOfCare.IsEnabled = false);
        house.music = behaviours.Add<MusicManager_PETS>();
        house.expressions = behaviours.Add<PetExpressionController>(expressions =>
        {
            expressions.tears = AddTears(behaviours.Transform, new(.4f, .1f, .85f));
            // This offset has to include the pet's scale, because the particles are later attached to the head but keep their own scale.
            AddTears(expressions.tears.Transform, new(.8f * Size, 0, 0));
            expressions.sleepLetters = scene.AddBurst(Snoring.SleepLetters, new(.8f, .9f, .3f), behaviours.Transform);
        });
    }

    /// <summary>
    /// Adds the tears for one of the pet's eyes. The second eye's tears are children of the first eye's, so that both play together.
    /// </summary>
    ParticleSystem AddTears(Transform parent, Vector3 eye)
    {
        var tears = scene.AddBurst(ParticleEffect.Fountain, eye, parent);
        tears.StartColourChoices = [new Colour(0x9FE0FF), new Colour(0x6CC4F0)];
        tears.Shape = EmissionShape.Cone(angle: 38, radius: .05f);
        tears.Rate = 14;
        tears.Speed = (1.8f, 3);
        tears.Lifetime = (.6f, .9f);
        return tears;
    }
}
