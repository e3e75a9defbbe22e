global using Velmor.TestKit;
