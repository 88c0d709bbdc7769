using Toybox.Toys.Thoughts;
using static Mobbi.Farm.GM_Controller;

namespace Mobbi.Farm;

/// <summary>
/// Sub-scene of the barnyard at sunrise. The barn faces the camera, and the tractor drives in from the left in front of it.
/// </summary>
sealed class BarnyardScene : SubScene
{
    // Z coordinate of the plane in which the player drags characters and food, in front of the tractor lane.
    internal const float DragPlaneZ = -1.5f;

    GM_Controller controller = null!;

    public override float ToyScale => .5f;

    protected override void Build()
    {
        LookFrom(new(0, 4.6f, -14), new(0, 2.35f, 1));
        ViewSettings.overrideFOV = 27;
        var straw = Pattern.Strewn(new(0xDCB070), new(0xFFE490));
        this.AddLand(new(straw, Skyline.Hills(new(0xB8C870), new(0xB890B8)) with { Height = .7f }) { BackZ = 20 }, LightingPresets.Dawn);
        SetSoundscape("farm", ambience: "farm");
        this.AddScenery();

        // The area at the front is wide enough for two children to pass each other beside the tractor.
        Add<WalkArea>().Outline = [new(-12, -4), new(12, -4), new(12, 2.2f), new(-12, 2.2f)];

        controller = AddController<GM_Controller>();
        controller.sfxAudioAsset = AddSounds(name: "Effects").WithIds(AudioId.Effects)
            .MapLoop(AudioId.Tractor_EngineRunning).Map(AudioId.DoorKnock, sound: "knock");
        controller.voAudioAsset = AddSounds(name: "Voices").WithIds(AudioId.Voices)
            .WithIds("cow", "calf", "piglet", "lamb", "hen", "rooster");
        var invitations = Add<GM_Invitations>();
        controller.InvitedToPlay += invitations.InviteToPlay;
        controller.InvitedToFeed += invitations.InviteToFeed;

        AddTractor();
        controller.barn = this.AddBarn(new(1.1f, 0, 2.6f));
        new BarnyardAnimals(this, controller).AddAnimals();
        this.AddDoorwayLight(controller.barn.Transform.Position);
        AddPeople();
        controller.feeding = this.AddFeeding();
        AddThoughtBubble();
    }

    void AddTractor()
    {
        var loader = LoaderTractor.Create(Palette.Ocean.Mix(Palette.Sky, .4f), Palette.Carrot, BarnyardAnimators.Tractor);
        var toy = Add(loader, new(-14, 0, 0), yaw: 90, scale: 1.2f);
        toy.Add<Obstacle>().Size = new(3, 5);
        var tractor = toy.Add<FarmTractor>();
        controller.tractor = tractor;
        tractor.animator = toy.Require<Animator>();
        tractor.AnimEventHandler = toy.Add<FarmTractorAnimEvents>();
        tractor.offStageLeftMark = AddMarker("Off-stage left", toy.Transform.Position);
        tractor.offStageRightMark = AddMarker("Off-stage right", new(12.5f, 0, 0));
        tractor.unloadMark = AddMarker("Unloading", new(-4.3f, 0, 0));
        tractor.jumpInMark = toy.AddChild("Step", new(2.6f, 0, -1)).Transform;
        tractor.bucketPegs = [toy.Require(LoaderTractor.Cargo).Add<BaseSnapPeg>()];
        tractor.driverPeg = toy.Require("Seat").AddChild("Driver peg", angles: new(0, 35, 0)).Add<BaseSnapPeg>();
        tractor.driverPeg.IsSitPegForHuman = true;
        tractor.driverPeg.IsMountPegForHuman = true;
        tractor.exhaust = Add(ParticleEffect.Smoke, new(.5f, 3.5f, 1.9f), parent: toy.Transform).Require<ParticleSystem>();
        tractor.exhaust.PlaysOnStart = false;
    }

    void AddPeople()
    {
        controller.farmer = AddPerson(Characters.Farmer, "Farmer", scale: 1.1f);
        controller.foodkid = AddPerson(Characters.Amara, "Food kid", scale: 1.25f);
        controller.waterkid = AddPerson(Characters.Leo, "Water kid", scale: 1.25f);

        GM_ComplexCharacter AddPerson(Appearance appearance, string name, float scale)
        {
            var toy = Add(Toy.RoundPerson(appearance), scale: scale, name: name);
            var walker = toy.Add<Walker>();
            walker.Radius = BarnyardAnimal.WalkerRadius;
            walker.Speed = 2.8f;
            walker.StoppingDistance = .5f;
            var person = toy.AddCharacter<GM_ComplexCharacter>();
            person.dragZPos = DragPlaneZ;
            person.ItemHoldParent = toy.Require(HoldSockets.BothHands).Transform;
            person.snapPegs = [controller.tractor.driverPeg];
            return person;
        }
    }

    void AddThoughtBubble()
    {
        var rise = new Vector2(1.3f, 1.1f);
        var bubble = Add("Thought").AddThoughtBubble<GM_ThoughtBubble>(width: 1.7f, cloudOffset: rise, puffCount: 3);
        bubble.bubbleOffset = rise;
        bubble.leftWall = -1.6f;
        bubble.rightWall = 3.6f;
        bubble.puffInterval = .25f;
        bubble.growSeconds = .25f;
        bubble.maxZ = .6f;
        bubble.popsOnTap = true;
        bubble.puffSound = null;
        bubble.toughtBubbleFood =
            [.. BarnFood.All.Select(food => new Portrait(food.GetToyAfterBites(0)) { Width = 160 }.CreateTexture())];
        controller.feeding.thoughts = bubble;
    }
}
