namespace Mobbi.PlayHouse;

/// <summary>Component for a water drop that grows, drifts sideways, rotates and fades.</summary>
sealed class Droplet : Component
{
    const float DriftSpeed = 12;

    /// <summary>Duration of the drop's growth, in seconds.</summary>
    const float Growing = 1;

    /// <summary>Duration in which a drop would shrink to zero, in seconds. It fades out earlier.</summary>
    const float ShrinkSeconds = 2;

    const float FadeInSeconds = .18f;
    const float FadeOutSeconds = .26f;

    public UiImage droplet = null!;
    public Texture[] droplets = [];

    Vector2 velocity;
    float age;
    float targetScale;
    float startAngle;
    float turnSpeed;

    /// <summary>Shows the drop as a child of a rectangle, and plays its animation.</summary>
    /// <param name="direction">1 to drift to the left, -1 to drift to the right.</param>
    public void LifeCycle(UiRect parent, Vector2 position, int direction, bool isTear)
    {
        droplet.ShowAt(parent, position);
        droplet.Texture = GameRandom.Pick(droplets);
        age = 0;
        droplet.Alpha = 0;
        targetScale = GameRandom.Range(.75f, 2);
        var drift = isTear
            ? CanvasExtensions.GetRandomPoint(-3.5f, -2, 1, 1.5f)
            : CanvasExtensions.GetRandomPoint(-3, 0, -.5f, 3);
        velocity = drift * new Vector2(direction, 1) * DriftSpeed;
        startAngle = (isTear ? 180 : 0) + 25 * direction;
        turnSpeed = 110 * direction / (isTear ? 2.5f : GameRandom.Range(2, 4f));
    }

    protected override void OnUpdate()
    {
        age += Time.Delta;
        RotateDrop();
        GrowVisibility();
    }

    void RotateDrop()
    {
        droplet.Rect.AnchoredPosition += velocity * Time.Delta;
        Transform.LocalEulerAngles = new(0, 0, startAngle + turnSpeed * age);
    }

    void GrowVisibility()
    {
        if (age < Growing)
        {
            this.SetScale(targetScale * (age / Growing));
            droplet.Alpha = Math.Clamp(age / FadeInSeconds, 0, 1);
            return;
        }
        float shrinkingTime = age - Growing;
        this.SetScale(targetScale * (1 - shrinkingTime / ShrinkSeconds));
        droplet.Alpha = Math.Clamp(1 - shrinkingTime / FadeOutSeconds, 0, 1);
        if (age > Growing + FadeOutSeconds) Object.IsActive = false;
    }
}
