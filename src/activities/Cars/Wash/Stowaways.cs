namespace Mobbi.Cars;

/// <summary>Those who have settled in the dirt of a car. One after the other hops off as it is washed away.</summary>
public sealed class Stowaways : Component
{
    public CarWashCarTop top = null!;

    /// <summary>In the order in which they leave.</summary>
    public List<Transform> guests = [];

    int gone;

    /// <summary>Puts them on top of a body that faces +z, from its tail to its nose.</summary>
    internal static void AddTo(SceneObject body, CarWashCarTop top)
    {
        var corners = body.Get<ModelRenderer>()!.Model![Level.Middle].Vertices;
        float half = corners.Max(static corner => corner.Position.Z);
        List<Transform> guests = [];
        foreach (var (toy, along, size) in WashModels.Stowaways)
        {
            var spot = new Vector2(.35f, along * half);
            float high = corners.Where(corner => Vector2.Distance(new(corner.Position.X, corner.Position.Z), spot) < .3f)
                .Select(static corner => corner.Position.Y).DefaultIfEmpty(1).Max();
            var guest = body.Scene.Add(toy, new(spot.X, high - .08f, spot.Y), yaw: 70, size, body.Transform);
            foreach (var shape in guest.GetAll<Collider>()) shape.IsEnabled = false;
            guests.Add(guest.Transform);
        }
        body.With<Stowaways>(it =>
        {
            it.top = top;
            it.guests = guests;
        });
    }

    protected override void OnUpdate()
    {
        if (gone < guests.Count && top.DirtAmount < 1 - (gone + 1f) / (guests.Count + 1)) Leave(guests[gone++]);
    }

    static void Leave(Transform guest)
    {
        Sound.Play("boing", guest);
        var away = guest.Position.Add(x: Chance.Between(-1.2f, 1.2f), z: -3) with { Y = 0 };
        guest.Parent = null;
        guest.JumpTo(away, 1.6f, .8f).WhenDone(() => guest.ScaleTo(0, .5f).After(.6f).Eased(Ease.InBack).WhenDone(guest.Object.Destroy));
    }
}
