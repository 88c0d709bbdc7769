namespace Mobbi.RescueAdventure;

/// <summary>Adds a fireman with a working hose to the yard of the fire station.</summary>
static class FiremanSetup
{
    /// <summary>Adds a fireman with a nozzle in his hand.</summary>
    /// <param name="layer">Physics layer of the fireman.</param>
    /// <param name="puddles">Pool for the puddles that his water leaves.</param>
    public static Fireman AddFireman(this SubScene scene, Appearance appearance, float x, int layer, Fire fire, Puddles puddles)
    {
        float yaw = x < 0 ? 140 : 220;
        var fireman = scene.AddRoundPerson<Fireman>(appearance, new(x, 0, 0), yaw, animatorController: RescueAnimators.Fireman);
        fireman.Object.Layer = layer;
        fireman.fireRef = fire;
        fireman.ahClip = scene.FindSound("vo_character_scared");
        fireman.worriedClip = scene.FindSound("vo_character_uh_oh");
        fireman.happyClip = scene.FindSound("vo_character_hooray");
        fireman.laughClip2 = scene.FindSound("vo_character_laugh");
        fireman.gaspClip = [scene.FindSound("vo_character_gasp_01"), scene.FindSound("vo_character_gasp_02")];
        scene.AddWetEffect(fireman.Transform, height: 1.8f);
        var nozzle = scene.AddNozzle(fireman);
        fireman.nozzle = nozzle.Transform;
        fireman.hand = fireman.nozzle.Parent!;
        fireman.waterSquirter = scene.AddSquirter(nozzle.AddChild("Mouth", new(0, 0, .75f)), layer, puddles);
        return fireman;
    }

    /// <summary>Connects a red hose to a fireman's nozzle.</summary>
    /// <param name="anchor">Position of the hose's fixed end.</param>
    public static void AddRedHose(this SubScene scene, Fireman fireman, Vector3 anchor)
    {
        var fixedEnd = scene.AddMarker("Hose anchor", anchor, yaw: anchor.X < 0 ? 120 : 200);
        var hose = fireman.nozzle.Object.AddHose(new(0xD8584A), fixedEnd, () => fireman.waterSquirter.IsSquirting);
        hose.hoseElasticity = .3f;
        hose.bend = .45f;
        hose.width = .13f;
        hose.bezierQuality = 24;
    }
}
