namespace Velmor.Content;

public static class Program
{
    public static int Main(string[] arguments) => 0;
}
