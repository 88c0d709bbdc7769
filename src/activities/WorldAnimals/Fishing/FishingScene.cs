namespace Mobbi.WorldAnimals;

/// <summary>Fishing sub-scene on a misty lake, where the player controls a fisherman in a boat.</summary>
sealed class FishingScene : SubScene
{
    static readonly Colour teal = new(0x2FA6A8);
    static readonly Colour mist = new(0xF6CDB4);

    public override float ToyScale => .5f;

    protected override void Build()
    {
        LookFrom(new(0, 4.2f, -8.1f), new(0, 1, 0));
        LightingZone.Lighting = LightingPresets.Dawn with
        {
            SkyTop = mist,
            SkyMiddle = mist,
            SkyBottom = mist,
            FogColour = mist,
            FogRange = new(5, 24),
        };
        SetSoundscape("jetty", ambience: "lake");
        var lake = this.AddLake(new(0, 0, 6), new(44, 30), teal, new(0x17707C));
        Add(Skyline.Trees(new(0x3F7F86), new(0x6FA3A0)) with { Width = 70 }, new(0, -.2f, 12));
        var boat = new FishingBoat(this).Build();
        new CatchPrefabs(this, boat).Build();
        new LakeAnimals(this, boat, ViewSettings).Build(lake);
        boat.SetZoomingEffectActive(true);
        Arrived += boat.FakePointerClick;
    }
}
