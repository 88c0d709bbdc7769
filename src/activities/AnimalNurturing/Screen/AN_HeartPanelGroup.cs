namespace Mobbi.AnimalNurturing;

/// <summary>
/// Panel with one to five hearts that show how happy the pet is. The first heart is never lost, but flashes instead. Each heart adds an
/// instrument to the music.
/// </summary>
public sealed class AN_HeartPanelGroup : HouseComponent
{
    /// <summary>Names of the sounds for gaining the second to fifth heart.</summary>
    static readonly string[] gainSounds =
        [SFX.pets_hearts_get_second, SFX.pets_hearts_get_third, SFX.pets_hearts_get_fourth, SFX.pets_hearts_get_fifth];

    /// <summary>Names of the sounds for losing the second to fifth heart.</summary>
    static readonly string[] lossSounds =
        [SFX.pets_hearts_get_one, SFX.pets_hearts_loose_third, SFX.pets_hearts_loose_fourth, SFX.pets_hearts_loose_fifth];

    /// <summary>Heart images from left to right, each in front of an empty slot.</summary>
    public UiImage[] icons = [];

    public UiGroup panel = null!;

    /// <summary>Particle system for the small hearts that rise around the pet when it has all five hearts.</summary>
    public ParticleSystem joyEffect = null!;

    PanelHeart[] hearts = [];

    /// <summary>Number of hearts that the pet has, from 1 to 5, or 0 until the player has chosen a pet.</summary>
    public int Count { get; private set; }

    /// <summary>Shows the panel with the first heart. Called when the pet has been chosen.</summary>
    public void Begin()
    {
        panel.FadeTo(1, seconds: .5f);
        Count = 1;
        hearts[0].Appear();
    }

    /// <summary>Adds a heart to the panel, up to a maximum of five. With all five hearts, also triggers a celebration.</summary>
    public void AddHeart()
    {
        if (Count < icons.Length)
        {
            Sound.PlayIfIdle(gainSounds[Count - 1]);
            hearts[Count].Appear();
            Count++;
        }
        House.music.Play(Count);
        if (Count < icons.Length) return;
        Sound.PlayIfIdle(SFX.pets_hearts_get_fifth);
        // Wait until the last heart has appeared.
        After(PanelHeart.AppearSeconds, PulseHearts);
        joyEffect.Play();
    }

    /// <summary>Removes a heart from the panel. If only one is left, it flashes instead.</summary>
    public void RemoveHeart()
    {
        if (Count <= 1)
        {
            hearts[0].Flash();
            return;
        }
        Count--;
        Sound.PlayIfIdle(lossSounds[Count - 1]);
        hearts[Count].Disappear();
        House.music.Play(Count);
    }

    protected override void OnCreated()
    {
        hearts = Array.ConvertAll(icons, icon => new PanelHeart(this, icon));
        panel.Alpha = 0;
        foreach (var heart in hearts) heart.Hide();
    }

    /// <summary>Makes all visible hearts of the panel beat.</summary>
    void PulseHearts()
    {
        foreach (var heart in hearts.AsSpan(0, Count)) heart.Pulse();
    }
}
