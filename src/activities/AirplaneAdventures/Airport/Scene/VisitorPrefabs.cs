namespace Mobbi.AirplaneAdventures;

/// <summary>Extension methods that add the prefabs of the airport visitors and their suitcases.</summary>
static class VisitorPrefabs
{
    public static SceneObject AddVisitorPrefab(this Scene scene, Appearance appearance, AtTheAirportController airport)
    {
        var person = scene.AddBody(appearance);
        var visitor = person.AddCharacter<AirportVisitor>();
        visitor.airport = airport;
        visitor.isChild = appearance.Age.IsChild;
        visitor.dragZPos = AirportScene.FrontZ;
        visitor.ItemHoldParent = person.Require(HoldSockets.BothHands).AddChild("Hands").Transform;
        visitor.snapRefTransform = person.AddChild("Chest", new(0, 1, 0)).Transform;
        SetVoice(visitor, AirplaneSounds.GetVoicePrefix(appearance));
        return person;
    }

    public static SceneObject AddSuitcasePrefab(this Scene scene, AtTheAirportController airport)
    {
        var item = scene.Add(TerminalModels.Suitcase);
        item.IsActive = false;
        item.Add<Obstacle>().Size = new(1.3f, .5f);
        var suitcase = item.Add<Suitcase>();
        suitcase.airport = airport;
        suitcase.textures = [Palette.Poppy, Palette.Plum, Palette.Ocean, Palette.Leaf, Palette.Carrot];
        suitcase.MakeThrowable(grip: new(0, .85f, -.3f), AirportScene.FrontZ);
        return item;
    }

    static SceneObject AddBody(this Scene scene, Appearance appearance)
    {
        var person = scene.Add(Toy.RoundPerson(appearance), scale: AirportScene.VisitorScale);
        person.IsActive = false;
        person.Require<Animator>().Controller = AirportAnimators.Visitor;
        person.Add<PhysicsBody>().IsDynamic = false;
        var walker = person.Add<Walker>();
        // The walking radius is narrower than the body, so that visitors can pass through a crowd.
        walker.Radius = .25f;
        // Walking visitors do not collide. This trigger detects when two of them are close to each other.
        person.AddChild("Elbow room").AddTouchArea(new(1.7f, 1.4f, 1.5f), new(0, 1.5f, 0));
        return person;
    }

    static void SetVoice(AirportVisitor visitor, string voice)
    {
        visitor.hiClip = Sound.GetClip($"{voice}_Hello");
        visitor.gazzleAudoID = $"{voice}_Gazzle";
        visitor.freakAudioID = $"{voice}_Freak";
        visitor.knockDownAudioID = $"{voice}_KnockDown";
        visitor.celebrateAudioID = $"{voice}_Celebrate";
        visitor.laughAudioID = $"{voice}_Laugh";
        visitor.singAudioID = $"{voice}_Sing";
        visitor.loosingBalanceAudioID = $"{voice}_LooseBalance";
        visitor.screamAudioID = $"{voice}_Scream";
        visitor.needToPeeAudioID = $"{voice}_NeedToPee";
    }
}
