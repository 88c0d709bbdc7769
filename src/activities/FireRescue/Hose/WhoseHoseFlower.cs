namespace Mobbi.FireRescue;

/// <summary>A flower that wants water: it grows piece by piece, and has another colour in each level.</summary>
sealed class WhoseHoseFlower : WhoseHoseSpinnyTarget
{
    const int HitsToGrow = 50;

    // A leaf is smaller than the blossom that it was.
    const float LeafSize = .62f;

    static readonly Tint yellow = new Colour(255, 235, 4);

    static readonly string[] plantAudio = ["plants_growing_01", "plants_growing_02", "plants_growing_03"];

    /// <summary>From the bottom up, one more than there are sounds at most.</summary>
    public KiroPlasticMaterial[] flowerBits = [];

    public Tint flowerColor1 = yellow;
    public Tint flowerColor2 = yellow;
    public Tint flowerColor3 = yellow;
    public Tint stemColor = new(0, 1, 0);

    Tint[] allFlowerColors = [];
    Tint flowerColor = Tint.White;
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
        if (++waterCount % HitsToGrow == 0) Grow();
    }

    public void Grow()
    {
        if (flowerIndex == flowerBits.Length - 1) return;
        Sound.Fire(plantAudio[flowerIndex], Transform);
        flowerBits[flowerIndex].Color = stemColor;
        flowerBits[flowerIndex].Transform.LocalScale = new(LeafSize);
        var top = flowerBits[++flowerIndex];
        top.Object.IsActive = true;
        top.Color = flowerColor;
        stretch?.Kill();
        Transform.LocalScale = Vector3.One;
        stretch = Transform.PunchScale(new(0, .1f, 0), .25f, vibrato: 2);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        allFlowerColors = [flowerColor1, flowerColor2, flowerColor3];
        allFlowerColors.Shuffle();
    }
}
