using static Mobbi.FeelingGood.CharacterBuilder_FG;

namespace Mobbi.FeelingGood;

/// <summary>Builder for the prefabs of the giant mix-and-match figure's body parts: legs, torsos, heads and hairstyles.</summary>
sealed class FigurePartPrefabs(Scene scene)
{
    public void AddTo(CharacterBuilder_FG builder)
    {
        Vector3 legsSize = new(1.7f, LegModels.Height, 1.2f);
        builder.legList = AddStackedParts("Legs", BodyPartType.Leg, LegModels.All, legsSize);
        Vector3 bodySize = new(2.4f, TorsoModels.Height, 1.2f);
        builder.bodyList = AddStackedParts("Body", BodyPartType.Body, TorsoModels.All, bodySize);

        foreach (var (i, model) in HeadModels.Hairstyles.Index())
        {
            var hair = new Toy { Name = $"Hair {i + 1}", RiggedModel = model, CollisionShapes = [] };
            builder.hairList.Add(AddPart(hair, BodyPartType.Hair, new(2, .9f, 1.6f), topHeight: 0, colliderBottom: 1.1f));
        }
        foreach (var feeling in Feeling.All) builder.headList.Add(AddHead(feeling));
    }

    // Adds the prefabs of the giant figure's legs or bodies, which carry another body part on top.
    List<BodyPartBrick_FG> AddStackedParts(string name, BodyPartType type, Model[] models, Vector3 size)
    {
        List<BodyPartBrick_FG> parts = [];
        foreach (var (i, model) in models.Index())
        {
            var toy = new Toy { Name = $"{name} {i + 1}", Model = model, CollisionShapes = [] };
            parts.Add(AddPart(toy, type, size, topHeight: size.Y));
        }
        return parts;
    }

    BodyPartBrick_FG AddHead(Feeling feeling)
    {
        var toy = new Toy { Name = $"{feeling.Face} head", RiggedModel = HeadModels.CreateHead(feeling), CollisionShapes = [] };
        var head = AddPart(toy, BodyPartType.Head, new(2, 1.15f, 1.6f), topHeight: 0);
        head.Add<Blinking>();
        head.celebrationAudio = feeling.CelebrationTune;
        return head;
    }

    BodyPartBrick_FG AddPart(Toy toy, BodyPartType type, Vector3 colliderSize, float topHeight, float colliderBottom = 0)
    {
        var part = scene.Add(toy);
        part.AddTouchArea(colliderSize, new(0, colliderBottom + colliderSize.Y / 2, 0));
        part.Add<MobbiTouchInput>();
        var brick = part.Add<BodyPartBrick_FG>();
        brick.bodyPartType = type;
        brick.topPosition = part.AddChild("Top", new(0, topHeight, 0)).Transform;
        part.IsActive = false;
        return brick;
    }
}
