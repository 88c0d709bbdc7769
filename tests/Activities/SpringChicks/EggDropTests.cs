namespace Mobbi.SpringToLife.Tests;

public sealed class EggDropTests
{
    [Fact]
    public void Trace()
    {
        SpringChicks.SpringChicksSet.Register();
        var play = Play.Open(PlaySet.WayTo("SpringChicks/EggDrop"));
        play.Run(2);
        play.RunUntil(() => SceneController_ROCK.Instance is { } game && !game.Level.egg.IsHeld);
        var game = SceneController_ROCK.Instance;
        var lines = new System.Text.StringBuilder();
        for (int level = 0; level < 3; level++)
        {
            var now = game.Level;
            lines.AppendLine($"--- {now.Name}");
            for (int i = 0; i < 200 && game.Level == now && !now.egg.HasLanded; i++)
            {
                play.Run(.25f);
                var egg = now.egg;
                var at = egg.Transform.Position;
                lines.AppendLine($"{Time.Now:F2} {at.X:F2} {at.Y:F2} v {egg.The<Body>().Velocity:F2} held {egg.IsHeld}");
                if (egg.The<Body>().Velocity.Length() < .1f && !egg.IsHeld && now.trees.Find(t => MathF.Abs(t.Transform.Position.X - at.X) < 1.7f && at.Y - t.Transform.Position.Y is > .5f and < 2.2f) is { } tree)
                {
                    var next = now.trees.Select(t => t.Transform.Position).Append(egg.nestCollider.Transform.Position).Where(p => p.Y < tree.Transform.Position.Y - 1).MinBy(p => (tree.Transform.Position.Y - p.Y) * 10 + MathF.Abs(p.X - tree.Transform.Position.X));
                    float way = next.X > tree.Transform.Position.X ? 1 : -1;
                    lines.AppendLine($"tap {way} on tree {tree.Transform.Position:F2}");
                    play.Tap(Camera.Of(tree).ToScreen(tree.Transform.Position + new Vector3(way, .9f, 0)).AsVector2());
                    play.Run(.5f);
                }
            }
            System.IO.File.WriteAllText("/tmp/egg.txt", lines.ToString());
            play.RunUntil(() => game.Level != now, 30);
            play.RunUntil(() => !game.Level.egg.IsHeld, 30);
        }
        System.IO.File.WriteAllText("/tmp/egg.txt", lines.ToString());
    }
}
