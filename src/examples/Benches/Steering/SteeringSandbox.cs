using Mobbi;
using Mobbi.Test;
using Mobbi.Tottle.AI;

namespace Toybox.Examples;

/// <summary>
/// Developer sandbox for steering behaviours, with kids as agents, a ball as their target, and a panel for selecting the behaviour.
/// </summary>
sealed class SteeringSandbox : SubScene
{
    // Width of a toggle with its label, in canvas units.
    const float OptionWidth = 244;

    protected override void Build()
    {
        Add(new LandBackdrop(Pattern.Grass(), Skyline.Hills()));
        var yard = Add<AgentBounds>(new(0, 0, 3.5f), name: "Yard");
        yard.width = 19;
        yard.depth = 11;
        var ball = Add(Toy.BeachBall(radius: .62f), new(0, 0, 3.5f)).Transform;
        var path = this.AddPath(halfWidth: 7, -.5f, 7.5f);

        var panel = Add<SteeringKidUI>();
        foreach (var (i, appearance) in new[] { Characters.Leo, Characters.Mei, Characters.Amara, Characters.Zuri }.Index())
            panel.agents.Add(AddKid(appearance, i, yard, ball, path));
        foreach (var agent in panel.agents) agent.AddFlockingTargets(panel.agents);

        var screen = this.AddScreen();
        AddOptions(screen, -16, panel.OnSteeringBehaviorChange, "Wander", "Seek", "Flee", "Flock", "Follow path");
        AddOptions(screen, -96, panel.OnEdgeBehaviorChange, "Bounce", "Wrap");
    }

    SteeredAiAgent AddKid(Appearance appearance, int index, AgentBounds yard, Transform ball, List<Transform> path)
    {
        var body = Add(Toy.RoundPerson(appearance), new(4 * index - 6, 0, 0), 70 * index + 80, name: $"Kid {index + 1}");
        var agent = body.Add<SteeredAiAgent>();
        agent.Bounds = yard;
        agent.MaxSpeed = 2;
        agent.SeekTarget = ball;
        agent.FleeTarget = ball;
        agent.Path = path;
        var kid = body.AddCharacter<SteeredKid>();
        kid.agent = agent;
        kid.autoTurnToCamera = false;
        return agent;
    }

    static void AddOptions(UiRect screen, float y, Action<int> choose, params string[] names)
    {
        const float Margin = 20;
        var plate = screen.AddPanel("Options", Palette.Milk, size: new(names.Length * OptionWidth + Margin, 76), position: new(0, y),
            anchor: new(.5f, 1)).Rect;
        var group = plate.Add<UiToggleGroup>();
        foreach (var (i, name) in names.Index())
        {
            float x = i * OptionWidth + Margin;
            var toggle = plate.AddToggle(name, isOn: i == 0, position: new(x, 3), anchor: new(0, .5f));
            toggle.Group = group;
            toggle.Changed += isOn =>
            {
                if (isOn) choose(i);
            };
            plate.AddLabel("Name", name, fontSize: 22, room: new(120, 60),
                position: new(x + 116, 3), anchor: new(0, .5f)).Align = Align.Left;
        }
    }
}
