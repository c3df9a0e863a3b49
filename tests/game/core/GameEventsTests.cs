using System.Linq.Expressions;
using System.Reflection;
using Velmora.Game.Core.Events;

namespace Velmora.Game.Tests.Core;

public class GameEventsTests
{
    [Fact]
    public void Each_raise_reaches_the_listeners_of_its_own_event_only()
    {
        _ = new App();
        var events = GameEvents.Instance!;
        var heard = new List<string>();
        foreach (var e in typeof(GameEvents).GetProperties().Where(p => p.PropertyType.Name.StartsWith("News")))
        {
            object news = e.GetValue(events)!;
            news.GetType().GetMethod("Add")!.Invoke(news, [Listener(e.PropertyType.GetGenericArguments()[0], () => heard.Add(e.Name))]);
        }

        var raises = typeof(GameEvents).GetMethods(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly)
            .Where(m => !m.IsSpecialName).ToArray();
        var reached = raises.ToDictionary(m => m.Name, m =>
        {
            heard.Clear();
            m.Invoke(events, [.. m.GetParameters().Select(p => p.ParameterType.IsValueType ? Activator.CreateInstance(p.ParameterType) : null)]);
            return Assert.Single(heard);
        });

        Assert.Equal(raises.Length, reached.Values.Distinct().Count());
        Assert.Equal("OnPointerSetTarget", reached["PointToTarget"]);
        Assert.All(reached.Where(r => !r.Key.StartsWith("Point")), r => Assert.StartsWith($"On{r.Key}", r.Value));
    }

    static Delegate Listener(Type kind, Action act)
    {
        var parameters = kind.GetMethod("Invoke")!.GetParameters().Select(p => Expression.Parameter(p.ParameterType));
        return Expression.Lambda(kind, Expression.Invoke(Expression.Constant(act)), parameters).Compile();
    }
}
