using Toybox.Toys.Thoughts;

namespace Mobbi.BeeKeeping;

/// <summary>
/// The truck backs in, shows how many jars it wants, and takes them to the market when it is full and somebody taps it. Then it is back for
/// more.
/// </summary>
public sealed class TruckMovement : Component, IPointerDown, IPointerUp
{
    const float WaitSeconds = 3;
    const float RideSeconds = 1.5f;
    const float StopSeconds = 1;
    const float IconSeconds = 2;

    /// <summary>Orders grow by so many jars up to the largest, and are small ones by chance after that.⧉3</summary>
    const int OrderGrowth = 2;
    const int MaxOrder = 10;
    const int MaxRandomOrder = 5;

    const float DimmedAlpha = .5f;

    /// <summary>What it stands on: it is moved between the two places, of which the first lies out of sight.⧉3</summary>
    public Transform tractor = null!;
    public Transform startPoint = null!;
    public Transform reachPoint = null!;

    public TruckAttachPointManager attachPointManager = null!;
    public PictureBubble speechBubble = null!;

    /// <summary>As many as the largest order has jars.</summary>
    public List<SpriteRenderer> honeyJarSprite = [];

    public Animator animator = null!;
    public ParticleSystem dust = null!;
    public ParticleSystem smoke = null!;
    public CelebrationConfetti confetti = null!;

    PointerEvent? finger;
    Coroutine? trip;
    int currentJarGoal;

    /// <summary>It is on its way, or has not said yet what it wants.</summary>
    public bool IsMoving { get; private set; } = true;

    public bool IsFull => AmountOfJars > 0 && JarsLoaded >= AmountOfJars;

    public int AmountOfJars { get; private set; }

    public int JarsLoaded { get; private set; }

    static HNEY_SceneController Controller => HNEY_SceneController.Instance;

    /// <summary>The first truck of a visit is on its way.</summary>
    public void Begin()
    {
        currentJarGoal = OrderGrowth;
        tractor.Object.IsActive = true;
        tractor.Position = startPoint.Position;
        confetti.HandleOnTransitionComplete();
        TruckMoveIn();
    }

    public void OnPointerDown(PointerEvent eventData)
    {
        if (finger is { IsDown: true }) return;
        finger = eventData;
        if (IsMoving) return;
        if (IsFull)
        {
            TruckMoveOut();
            confetti.RevealConfetti();
            Sound.PlayIfIdle(SFX.beee_pairs_cheer_celebration, Transform);
        }
        else
        {
            Controller.Bellun.DropTheJar();
            Object.Animate("Wobble");
            Sound.PlayIfIdle(SFX.beee_mobbi_truck_beep, Transform);
        }
    }

    public void OnPointerUp(PointerEvent eventData)
    {
        if (eventData == finger) finger = null;
    }

    /// <summary>A jar has come to stand on it.</summary>
    public void CountJar()
    {
        JarsLoaded++;
        honeyJarSprite[JarsLoaded - 1].Colour = Tint.White;
        if (!IsFull) return;
        animator.SetBool("IsEngineRunning", true);
        smoke.Play();
        Sound.PlayIfIdle(SFX.beee_mobbi_truck_engine_start, Transform);
        Sound.PlayIfIdle(SFX.beee_truck_idle_loop, Transform);
    }

    /// <summary>The view comes: the yard is empty, and what the last one wanted is forgotten.</summary>
    public void Hide()
    {
        speechBubble.Hide();
        tractor.Object.IsActive = false;
    }

    /// <summary>The view leaves: it stays where it is, in silence, for as long as it is seen.</summary>
    public void ResetTruck()
    {
        trip?.Stop();
        StopTruckSounds();
        Sound.Stop(SFX.beee_mobbi_truck_beep, Transform);
        Rest();
        confetti.HandleOnTransitionAway();
        IsMoving = true;
        finger = null;
    }

    /// <summary>Lays out the icons of the next order: up to four in a row, at most three rows, and fewer are larger.</summary>
    internal void SpawnJarSprite()
    {
        int count = AmountOfJars = NextOrder();
        JarsLoaded = 0;
        float gap = 3.6f / Math.Clamp(count, 2, 4);
        float left = (count == 1 ? gap : gap / 2) - 1.8f;
        float size = .45f / count + .25f;
        var (first, second) = count switch { < 5 => (-.2f, -.2f), < 9 => (.16f, -.5f), _ => (.4f, -.7f) };
        for (int i = 0; i < honeyJarSprite.Count; i++)
        {
            var icon = honeyJarSprite[i];
            icon.Object.IsActive = i < count;
            if (i >= count) continue;
            icon.Colour = Tint.White.WithAlpha(DimmedAlpha);
            // A row that is not full is filled from its middle.
            int column = i switch { < 4 => i, 4 or 8 => 1, 5 or 9 => 2, 6 => 0, _ => 3 };
            float x = left + column * gap;
            float y = i < 4 ? first : i < 8 ? second : -.16f;
            if (count % 2 == 1 && (count <= 7 && i is >= 4 and <= 6 || count == 9 && i == 8)) x += .4f;
            icon.Transform.LocalPosition = new(x, y, 0);
            icon.Transform.ScaleTo(new Vector3(size), IconSeconds).Eased(Ease.OutElastic);
        }
    }

    int NextOrder()
    {
        int goal = currentJarGoal;
        currentJarGoal += OrderGrowth;
        return goal <= MaxOrder ? goal : Math.Max(Chance.Range(0, MaxRandomOrder), 1);
    }

    void TruckMoveIn()
    {
        IsMoving = true;
        AmountOfJars = 0;
        JarsLoaded = 0;
        attachPointManager.Clear();
        StopTruckSounds();
        Sound.PlayIfIdle(SFX.beee_truck_reverse_loop, Transform);
        Restart(ref trip, ComeIn());
    }

    void TruckMoveOut()
    {
        IsMoving = true;
        StopTruckSounds();
        Sound.PlayIfIdle(SFX.beee_truck_driving, Transform);
        speechBubble.Pop();
        Restart(ref trip, DriveAway());
    }

    IEnumerator<Wait> ComeIn()
    {
        yield return Wait.Seconds(WaitSeconds);
        yield return Wait.For(Drive(startPoint, reachPoint));
        StopTruckSounds();
        Sound.PlayIfIdle(SFX.beee_truck_stop, Transform);
        yield return Wait.Seconds(StopSeconds);
        Sound.PlayIfIdle(SFX.beee_thought_bubble, Transform);
        speechBubble.Reveal();
        Controller.Ismera.WaveAt(null);
        SpawnJarSprite();
        attachPointManager.OpenNext();
        IsMoving = false;
    }

    IEnumerator<Wait> DriveAway()
    {
        yield return Wait.For(Drive(reachPoint, startPoint));
        TruckMoveIn();
    }

    Coroutine Drive(Transform from, Transform to)
    {
        smoke.Play();
        dust.Play();
        animator.SetBool("IsEngineRunning", true);
        return Over(RideSeconds, progress => tractor.Position = Vector3.Lerp(from.Position, to.Position, progress), onComplete: Rest);
    }

    void Rest()
    {
        smoke.Stop();
        dust.Stop();
        animator.SetBool("IsEngineRunning", false);
    }

    void StopTruckSounds()
    {
        foreach (string loop in (ReadOnlySpan<string>)[SFX.beee_truck_idle_loop, SFX.beee_truck_driving, SFX.beee_truck_reverse_loop])
            Sound.Stop(loop, Transform);
    }
}
