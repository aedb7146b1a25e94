using Microsoft.CodeAnalysis;

namespace Zorvanta.Texts;

/// <summary>
/// Generates an accessor for each row of texts.tsv during the build. A bad row is reported as an error in its line.
/// </summary>
[Generator]
public sealed class AccessorGenerator : IIncrementalGenerator
{
    static readonly DiagnosticDescriptor BadRow = new("TEXT", "Bad row", "{0}", "Texts", DiagnosticSeverity.Error, true);

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var tables = context.AdditionalTextsProvider.Where(file => Path.GetFileName(file.Path) == "texts.tsv");
        context.RegisterSourceOutput(tables, (output, table) =>
        {
            var text = table.GetText(output.CancellationToken)!;
            string[] rows = [.. text.Lines.Select(line => line.ToString())];
            if (rows.LastOrDefault() == "") Array.Resize(ref rows, rows.Length - 1);
            string source = TextTable.Accessors(rows, (number, fault) =>
            {
                var line = text.Lines[number - 1];
                var place = Location.Create(table.Path, line.Span, text.Lines.GetLinePositionSpan(line.Span));
                output.ReportDiagnostic(Diagnostic.Create(BadRow, place, fault));
            });
            output.AddSource("Texts.g.cs", source);
        });
    }
}
