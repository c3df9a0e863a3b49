using System.Diagnostics;

namespace Velmora.Sim.Tests;

public class SchemaTests
{
    [Fact]
    public void The_generated_model_belongs_to_its_schema()
    {
        var root = new DirectoryInfo(AppContext.BaseDirectory);
        while (!File.Exists(Path.Combine(root.FullName, "Velmora.slnx"))) root = root.Parent!;
        string model = Path.Combine(root.FullName, "src/sim/model");
        var copy = Directory.CreateTempSubdirectory("match-schema");
        File.Copy(Path.Combine(model, "match.schema"), Path.Combine(copy.FullName, "match.schema"));

        string generator = Path.Combine(root.FullName, "tools/match-schema/generate.cs");
        using var run = Process.Start(new ProcessStartInfo("dotnet", ["run", "--file", generator, copy.FullName]))!;
        run.WaitForExit();
        Assert.Equal(0, run.ExitCode);
        Assert.Equal(File.ReadAllText(Path.Combine(copy.FullName, "Match.Generated.cs")), File.ReadAllText(Path.Combine(model, "Match.Generated.cs")));
        copy.Delete(recursive: true);
    }
}
