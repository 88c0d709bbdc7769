using Mobbi;

namespace Toybox.Examples;

/// <summary>The submarine gathers coins on its way down and opens the chest. Then it rises, and the coins are there again.</summary>
public sealed class CaveController : PageController<CaveController>
{
    const float Reach = 3.2f, Twilight = -20;

    public Submarine submarine = null!;
    public SceneObject chest = null!;
    public Stage stage = null!;
    public List<SceneObject> coins = [];

    bool isDeep;

    public bool IsChestOpen { get; private set; }

    protected override void OnStarted()
    {
        base.OnStarted();
        Visit.Of(this).Camera.Follow(submarine.Transform, within: new(new(-20, Shaft.Floor + 8, -24), new(20, 8, -24)));
    }

    protected override void OnUpdate()
    {
        var here = submarine.Middle;
        if (here.Y < Twilight != isDeep) stage.MeltTo((isDeep = !isDeep) ? Moods.DeepSea : Moods.OpenSea, 2);
        if (IsChestOpen)
        {
            if (here.Y > Shaft.Top + 1) Refill();
            return;
        }
        foreach (var coin in coins)
        {
            coin.Transform.Turn(y: 90 * Time.Delta);
            if (coin.IsActive && Vector3.Distance(coin.Transform.Position, here) < Reach) Gather(coin);
        }
        if (here.Y < Shaft.Floor + 5.5f) OpenChest();
    }

    void Gather(SceneObject coin)
    {
        coin.IsActive = false;
        this.Burst(Spray.Stars, coin.Transform.Position);
        Sound.Play("star_chime");
    }

    void OpenChest()
    {
        IsChestOpen = true;
        chest.Act("Open");
        this.Burst(Spray.Stars, chest.Transform.Position + new Vector3(0, 2, -1), 2.5f);
        Sound.Play("sfx_sosu_treasurechest_open", chest.Transform);
        CallAfter(3, () => submarine.IsHomeward = IsChestOpen);
    }

    void Refill()
    {
        IsChestOpen = submarine.IsHomeward = false;
        chest.Act("Close");
        foreach (var coin in coins) coin.IsActive = true;
    }
}
