// Makes what a published program carries beside its code. "dotnet publish" runs it.
using Brinewake.Packing;

const int WrongArguments = 2;
switch (args)
{
    case ["icons", var folder]:
        IconFiles.Write(folder);
        return 0;
    case ["licences", var list, var file]:
        File.WriteAllText(file, Licences.Gather(File.ReadLines(list)));
        return 0;
    default:
        Console.Error.WriteLine("""
            Brinewake.Packing icons FOLDER | licences LIST FILE
              draws the game's icon for each system, or writes down under which licences the files in a list may be handed on.
            """);
        return WrongArguments;
}
