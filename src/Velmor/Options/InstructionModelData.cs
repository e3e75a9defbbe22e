/// <summary>The languages in which there may be a rulebook.</summary>
public enum InstructionLanguage { en, fr, it, de, es, pl, ru, ja, zhCN, zhTW, ptBR, nl, tr }

/// <summary>The address of something in each language.</summary>
public sealed class EnumInstructionModelDictionary : OrderedDictionary<InstructionLanguage, string>;

/// <summary>The addresses of one rulebook.</summary>
public sealed class InstructionModelData
{
    public EnumInstructionModelDictionary instructionURLDictionary { get; } = [];

    /// <summary>A rulebook that ships with the game. One text serves all languages.</summary>
    public static InstructionModelData Shipped(string file)
    {
        var data = new InstructionModelData();
        string address = new Uri(Path.GetFullPath(Path.Combine(Folders.Data, "Resources", file))).AbsoluteUri;
        foreach (InstructionLanguage language in Enum.GetValues<InstructionLanguage>()) data.instructionURLDictionary[language] = address;
        return data;
    }
}

/// <summary>Holds what several screens look up.</summary>
public sealed class DataAggregator : GenericSingletonClass<DataAggregator>
{
    public InstructionModelData instructionModelData = InstructionModelData.Shipped("Rulebook.html");
    public InstructionModelData instructionDLCModelData = InstructionModelData.Shipped("RulebookExpansion.html");
}
