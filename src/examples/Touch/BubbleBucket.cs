using Mobbi;

namespace Toybox.Examples;

/// <summary>Sends up a bubble now and then, and many when it is tapped.</summary>
public sealed class BubbleBucket : AbstractTappable
{
    /// <summary>A sleeping one, which is copied.</summary>
    public SceneObject? bubble;

    /// <summary>Where they come out.</summary>
    public Transform? mouth;

    /// <summary>Seconds from one to the next.</summary>
    public Between pause = (1.2f, 2.6f);

    public int most = 12;

    protected override void OnStarted() => Run(Blow());

    protected override void HandleTap()
    {
        Object.Act("Bounce");
        Sound.Play("sfx_default_bubbles_short_burst", Transform);
        for (int i = 0; i < 5; i++) Add();
    }

    IEnumerator<Wait> Blow()
    {
        while (true)
        {
            Add();
            yield return Wait.Seconds(Chance.Between(pause.From, pause.To));
        }
    }

    void Add()
    {
        if (mouth!.Children.Count < most) bubble!.Copy(mouth, isActive: true);
    }
}
