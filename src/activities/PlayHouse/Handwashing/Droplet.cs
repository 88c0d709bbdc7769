namespace Mobbi.PlayHouse;

/// <summary>One drop: it grows, drifts aside and turns, and is gone.</summary>
sealed class Droplet : Component
{
    const float DriftSpeed = 12;

    /// <summary>Seconds in which it grows, and in which it then shrinks. It has faded long before that.⧉4</summary>
    const float Growing = 1;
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

    /// <param name="direction">1 drifts to the left, -1 to the right.</param>
    public void LifeCycle(UiRect parent, Vector2 position, int direction, bool isTear)
    {
        droplet.ShowOn(parent, position);
        droplet.Texture = Chance.Pick(droplets);
        age = 0;
        droplet.Alpha = 0;
        targetScale = Chance.Range(.75f, 2);
        velocity = (isTear
            ? CanvasExtensions.RandomPointIn(-3.5f, -2, 1, 1.5f)
            : CanvasExtensions.RandomPointIn(-3, 0, -.5f, 3)) * new Vector2(direction, 1)
            * DriftSpeed;
        startAngle = (isTear ? 180 : 0) + 25 * direction;
        turnSpeed = 110 * direction / (isTear ? 2.5f : Chance.Range(2, 4f));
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
        Transform.LocalAngles = new(0, 0, startAngle + turnSpeed * age);
    }

    void GrowVisibility()
    {
        this.Resize(targetScale * (age < Growing ? age / Growing : 1 - (age - Growing) / ShrinkSeconds));
        droplet.Alpha = Math.Clamp(age < Growing ? age / FadeInSeconds : 1 - (age - Growing) / FadeOutSeconds, 0, 1);
        if (age > Growing + FadeOutSeconds) Object.IsActive = false;
    }
}
