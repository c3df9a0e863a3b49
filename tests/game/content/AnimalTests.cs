using Velmora.Game.Content.Animals;
using Velmora.Game.Core.Catalogue;

namespace Velmora.Game.Tests.Content;

public class AnimalTests
{
    [Fact]
    public void Every_skin_of_the_catalogue_looks_like_no_other_of_its_animal()
    {
        string[] codes = [.. AnimalUtils.DefaultSkins, .. AnimalUtils.SpecialEventSkins, .. AnimalUtils.SimpleSkins, .. AnimalUtils.RareSkins, .. AnimalUtils.PremiumSkins];
        foreach (var animal in codes.Distinct().GroupBy(AnimalUtils.GetAnimalTypeFromSkinShortCode))
        {
            var worn = animal.Select(code => AnimalModel.Of(animal.Key, code, Detail.Simple)).ToArray();
            Assert.Equal(animal.Order(), worn.Select(m => $"skin_{AnimalUtils.GetLowerString(animal.Key)}_{m.Skin.Name}").Order());
            Assert.Equal(worn.Length, worn.Select(m => (m.Skin.Coat, m.Skin.Mark, m.Skin.Pattern)).Distinct().Count());
            Assert.All(worn, m => Assert.InRange(m.Mesh.Triangles, 500, 6000));
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void A_foot_on_the_ground_stays_where_it_is(int number)
    {
        const float leg = 0.7f, step = 0.001f;
        var gait = ((Gait[])[Gait.Walk, Gait.Trot, Gait.Gallop])[number];
        float body = 0, where = float.NaN;
        for (float stride = 0.001f; stride < gait.Down - 0.001f; stride += step, body += gait.Length(leg) * step)
        {
            var (swing, fold) = gait.Leg(stride);
            float foot = body - leg * MathF.Tan(swing);
            Assert.Equal(0, fold);
            if (!float.IsNaN(where)) Assert.Equal(where, foot, 0.002f);
            else where = foot;
        }
    }

    [Fact]
    public void An_animal_walks_at_the_pace_at_which_it_is_moved_and_stands_when_set_down_far_away()
    {
        var app = new App();
        var animal = new Animal(Sim.AnimalType.Zebra);
        var node = new Node("Zebra") { animal };
        app.Scenes.Open(node);
        for (int i = 0; i < 60; i++) { node.Position += new Vector3(0, 0, 3f / 60); app.Frame(1 / 60f); }
        Assert.Equal(3, animal.Speed, 0.05f);
        node.Position = new(20, 0, 20);
        for (int i = 0; i < 60; i++) app.Frame(1 / 60f);
        Assert.Equal(0, animal.Speed, 0.05f);
    }
}
