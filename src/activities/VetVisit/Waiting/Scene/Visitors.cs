using Toybox.Toys.Thoughts;
using static Mobbi.AtTheVet.Audio_AtTheVet;
using static Mobbi.AtTheVet.COIN_PatientSelector;

namespace Mobbi.AtTheVet;

/// <summary>Builds the vet and the prefabs of all pet owners and pets who can visit the practice.</summary>
/// <param name="floor">Walkable area for the figures.</param>
sealed class Visitors(SubScene scene, COIN_SceneController controller, BirdPerches birdPerches, AgentBounds floor)
{
    public void Build()
    {
        controller.carerRespawnPoint = scene.AddMarker("Owner entry point", new(-17, 0, -.8f), yaw: 90);
        controller.patientRespawnPoint = scene.AddMarker("Pet entry point", new(-17, 0, YardLayout.AisleZ), yaw: 90);
        // The vet stands at one side of the doorway, so that the families can walk past into the dark.
        controller.doctorRespawnPoint = scene.AddMarker("Vet entry point", YardLayout.PracticePosition + new Vector3(.6f, 0, .7f));
        controller.TreatmentRoom = scene.AddMarker("Treatment room", YardLayout.PracticePosition + new Vector3(-.5f, 0, 3.9f));
        controller.doctorStandingPoint = scene.AddMarker("Calling position", new(7.5f, 0, -.5f));
        controller.Aisle = scene.AddMarker("Aisle", new(7.6f, 0, YardLayout.AisleZ + .4f));
        foreach (var (owner, pet) in Pairs)
        {
            AddVisitor(scene.Add(Toy.Person(GetAppearance(owner))), owner, YardAnimators.Owner, HoldSockets.RightHand);
            AddPet(pet);
        }
        AddVet();
    }

    void AddPet(CharacterId id)
    {
        string species = GetSpecies(id);
        var toy = Toy.AnimalFigure(species);
        var pet = AddVisitor(scene.Add(toy), id, GetPetAnimator(id), "Mouth");
        pet.HasFourLegs = AnimalCatalogue.GetModel(species).HasJoint(Joint.ForelegRight);
        pet.petPicture = new Portrait(toy) { CloseUpJoint = Joint.Head, Yaw = 180, Pitch = 0 }.CreateTexture();
    }

    static AnimatorController GetPetAnimator(CharacterId id)
    {
        if (CanFly(id)) return YardAnimators.Bird;
        return id is CharacterId.Panda or CharacterId.Sloth ? RockingClips.Rider : YardAnimators.Pet;
    }

    static bool CanFly(CharacterId id) => id is CharacterId.Bird or CharacterId.Toucan;

    /// <summary>Adds the prefab of a pet owner or a pet.</summary>
    /// <param name="frisbeeHolder">Name of the child object that can hold the frisbee: a hand or a mouth.</param>
    /// <param name="animatorController">Animator controller of the figure.</param>
    COIN_Tottle AddVisitor(SceneObject toy, CharacterId id, AnimatorController animatorController, string frisbeeHolder)
    {
        toy.Name = id.ToString();
        toy.Require<Animator>().Controller = animatorController;
        var figure = toy.AddFigure<COIN_Tottle>();
        figure.charId = id;
        figure.dragPlaneOffset = YardLayout.AisleZ;
        figure.collisionHandler = toy.AddCollisionAvoidance<FigureCollisionHandler>(floor);
        figure.frisbeeHoldPoint = AddFrisbeeHoldPoint(toy.Find(frisbeeHolder)!, figure);
        if (CanFly(id)) figure.flyingAnimal = AddWings(toy);
        SubScene.MakeTemplate(toy);
        controller.characters.Add(figure);
        return figure;
    }

    static COIN_FrisbeeHoldPoint AddFrisbeeHoldPoint(SceneObject holder, COIN_Tottle figure)
    {
        holder.Get<PropHoldPoint>()?.Remove();
        return holder.Add<COIN_FrisbeeHoldPoint>(point =>
        {
            point.holdPosition = HoldPosition.RightHand;
            point.tottle = figure;
        });
    }

    COIN_FlyingAnimal AddWings(SceneObject bird) => bird.Add<COIN_FlyingAnimal>(wings =>
    {
        wings.TreeAp = birdPerches.Tree;
        wings.LandAp = birdPerches.Ground;
        wings.BigBenAp = birdPerches.TowerTip;
    });

    void AddVet()
    {
        var person = scene.Add(Toy.Person(Characters.Vet), controller.doctorRespawnPoint.Position, yaw: SubScene.FacingCamera);
        person.Add<MobbiTouchInput>().isDraggable = false;
        person.AddHeadController<TottleHeadDoctor_AVET>();
        var vet = person.AddFigure<CallingDoctor>();
        controller.doctor = vet;
        vet.SpeechBubble = scene.Add("Vet speech bubble").AddSpeechBubble<CallingBubble>(width: 3.4f, toTheLeft: true);
        vet.SpeechBubble.followTarget = vet.Object.AddChild("Speech bubble anchor", new(0, 3.6f, 0)).Transform;
        vet.SpeechBubble.cloudSound = SFX.avet_thought_bubble_in;
        vet.SpeechBubble.popSound = SFX.avet_thought_bubble_out;
    }
}
