namespace Mobbi.FireRescue;

/// <summary>
/// Winning target of the hose puzzle: a flower on a balcony. Grows segment by segment when hit by water, and changes colour with each
/// level.
/// </summary>
sealed class WhoseHoseFlower : WhoseHoseSpinnyTarget
{
    const int HitsToGrow = 50;

    // Scale of the flower's lower blossoms, which look like leaves when the next part of the flower has appeared.
    const float LeafSize = .62f;

    static readonly RgbaColour yellow = new Colour(255, 235, 4);

    static readonly string[] plantAudio = ["plants_growing_01", "plants_growing_02", "plants_growing_03"];

    /// <summary>
    /// Segments of the flower from bottom to top. Needs a sound in <see cref="plantAudio"/> for each segment except the first.
    /// </summary>
    public KiroPlasticMaterial[] flowerBits = [];

    public RgbaColour flowerColor1 = yellow;
    public RgbaColour flowerColor2 = yellow;
    public RgbaColour flowerColor3 = yellow;
    public RgbaColour stemColor = new(0, 1, 0);

    RgbaColour[] allFlowerColors = [];
    RgbaColour flowerColor = RgbaColour.White;
    int flowerIndex;
    int waterCount;
    int colorIndex;
    Tweener? stretch;

    public override void Init()
    {
        base.Init();
        flowerIndex = 0;
        waterCount = 0;
        flowerColor = allFlowerColors[colorIndex];
        colorIndex = (colorIndex + 1) % allFlowerColors.Length;
        for (int i = 0; i < flowerBits.Length; i++)
        {
            flowerBits[i].Color = flowerColor;
            flowerBits[i].Transform.LocalScale = Vector3.One;
            flowerBits[i].Object.IsActive = i == 0;
        }
    }

    public override void HandleHitByWater()
    {
        if (!Game.IsActiveScene) return;
        base.HandleHitByWater();
        waterCount++;
        if (waterCount % HitsToGrow == 0) Grow();
    }

    public void Grow()
    {
        if (flowerIndex == flowerBits.Length - 1) return;
        Sound.RaiseEvent(plantAudio[flowerIndex], Transform);
        TurnIntoLeaves(flowerBits[flowerIndex]);
        flowerIndex++;
        ShowBlossom(flowerBits[flowerIndex]);
        Stretch();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        allFlowerColors = [flowerColor1, flowerColor2, flowerColor3];
        allFlowerColors.Shuffle();
    }

    void TurnIntoLeaves(KiroPlasticMaterial part)
    {
        part.Color = stemColor;
        part.Transform.LocalScale = new(LeafSize);
    }

    void ShowBlossom(KiroPlasticMaterial part)
    {
        part.Object.IsActive = true;
        part.Color = flowerColor;
    }

    void Stretch()
    {
        stretch?.Kill();
        Transform.LocalScale = Vector3.One;
        stretch = Transform.PunchScale(new(0, .1f, 0), seconds: .25f, vibrato: 2);
    }
}
