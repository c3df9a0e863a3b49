using Velmora.Cloud.Server.Rules;
using Velmora.Game.Core.Names;
using Velmora.Game.Net.Schema;

namespace Velmora.Game.Tests.Core.Names;

public class NamesTests
{
    [Fact]
    public void A_suggested_name_has_a_word_and_fits_everywhere()
    {
        var names = Enumerable.Range(0, 20_000).Select(_ => RandomNameGenerator.GetGeneratedRandomName()).ToList();
        Assert.All(names, name => Assert.Matches("^(0|[1-9][0-9]{0,2})?[A-Z][a-zA-Z]{2,}", name));
        Assert.Equal(12, names.Max(name => name.Length));
        Assert.InRange(names.Distinct().Count(), 15_000, 20_000);
    }

    [Fact]
    public void The_page_has_a_name_ready_and_another_one_when_asked()
    {
        var field = new TextField("Name");
        var names = new RandomNameGenerator(field);
        Robot.With(field, new Node { names }, new Button("Another", names.DisplayRandomName).At(0, 200, 300, 100)).Tap("Another");
        Assert.Equal(names.suggestedRandomName, field.Text);
        Assert.NotEmpty(field.Text);
        Assert.All(Enumerable.Range(0, 1000), _ => Assert.InRange(names.GetRandomName().Length, 3, 12));
    }

    [Fact]
    public void A_bot_gets_a_free_name_if_there_is_one()
    {
        string[] taken = [.. MultiplayerSetting.RandomNames];
        Assert.All(Enumerable.Range(0, 300), _ => Assert.DoesNotContain(MultiplayerSetting.GetRandomName(taken), taken));
    }

    [Theory]
    [InlineData(Face.Display)]
    [InlineData(Face.Body)]
    public void Whatever_a_name_may_contain_is_drawn(Face face) =>
        Assert.True(TextBlock.Shows(string.Concat(Enumerable.Range(0, char.MaxValue).Select(c => (char)c).Where(Players.IsDrawn)), face));
}
